import type {ClassmateWork, StudentSocialRecord, WorkType} from '@/models/lesson/classWorksModel';

export type WorkItemProps = {
  data: ClassmateWork;
  /** The service may not know the student. */
  studentInfo?: StudentSocialRecord;
  /** The child's own work. */
  isSelf?: boolean;
  courseId: number;
  lessonId: number;
  homeworkType: WorkType;
};
