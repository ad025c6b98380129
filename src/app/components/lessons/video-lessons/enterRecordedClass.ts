import {ClassroomType, CocosProd} from '@/constants/classroom';
import type {ClassroomConfig} from '../../classes/classroom/classroomConfig';
import {enterClassroom} from '../../classes/classroom/enterClassroom';

/** The room that all recorded lessons are watched in. */
const RECORDINGS_ROOM = 10;

/** Opens the recorded class of a lesson, which needs no booking. */
export const enterRecordedClass = (
  recording: Pick<ClassroomConfig, 'courseId' | 'lessonId' | 'videoIndex' | 'isCNTeacher' | 'location'>,
) =>
  enterClassroom({
    ...recording,
    roomId: RECORDINGS_ROOM,
    roomType: ClassroomType.RecordPlay,
    cocosProd: CocosProd.english,
  });
