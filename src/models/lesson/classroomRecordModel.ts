import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {LessonRoomRecord} from './lessonRecords';

type LessonRooms = Record<number, readonly LessonRoomRecord[] | undefined>;

/** The recordings of the lesson or the course that was requested last, by lesson id. */
export class ClassroomRecordModel extends SignedInModel<LessonRooms> {
  protected initialState: LessonRooms = {};

  getRecords = this.request(
    (query: {courseId?: number; lessonId?: number}) => $api.get<LessonRooms>('/s/roomRecords/lessonRooms', {query}),
    (_, {response}) => response,
  );
}

export const classroomRecordModel = new ClassroomRecordModel();
