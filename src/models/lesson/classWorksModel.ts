import type {HOMEWORK_TYPE} from '@/constants/homework';
import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';
import type {HomeworkSubmission} from './lessonRecords';

/** What a homework is answered with where classmates see it. */
export type WorkType = (typeof HOMEWORK_TYPE)['record' | 'video' | 'image'];

/** What a student of a school class has handed in, with the likes of each kind. */
export type ClassmateWork = Pick<
  HomeworkSubmission,
  'homeworkVoice' | 'homeworkVideo' | 'homeworkImage' | 'reviewedVoice'
> & {
  studentId: number;
  /** In unix seconds. */
  createdAt?: number;
  homeworkVideoSnapshot?: string;
  /** The signed-in child likes it. */
  homeworkVoiceIsStudentInLike?: boolean;
  homeworkVideoIsStudentInLike?: boolean;
  homeworkImageIsStudentInLike?: boolean;
  homeworkVoiceLikeCount?: number;
  homeworkVideoLikeCount?: number;
  homeworkImageLikeCount?: number;
};

type ClassHomeworkRecord = {
  selfHomework?: Partial<ClassmateWork>;
  friendsHomework?: readonly ClassmateWork[];
  totalSubmitted?: number;
};

export type StudentSocialRecord = {id: number; avatar?: string; nickname?: string};

/** `studentList` is asked for their names and pictures. */
const SOCIALS = 1;

/** What a school class has handed in for a lesson. Each wall keeps its own answer. */
class ClassWorksModel extends Model<object> {
  protected initialState = {};

  getClassHomework = this.request((courseId: number, lessonId: number, classId: number) =>
    $api.get<ClassHomeworkRecord>(
      path`/s/localSchool/klasses/${classId}/classMates/homework/courses/${courseId}/lessons/${lessonId}`,
    ),
  );
  getStudentList = this.request((ids: readonly number[]) =>
    $api.list<StudentSocialRecord>('/s/students/socials', {query: {ids: ids.join(), type: SOCIALS}}),
  );
  setHomeworkLike = this.request(
    (courseId: number, lessonId: number, studentId: number, homeworkType: WorkType, isCancel: 0 | 1) =>
      $api.put(path`/s/progress/courses/${courseId}/lessons/${lessonId}/homework/friends/${studentId}/like`, {
        body: {homeworkType, isCancel},
      }),
  );
}

export const classWorksModel = new ClassWorksModel();
