import {classWorksModel, type ClassmateWork, type StudentSocialRecord} from '@/models/lesson/classWorksModel';

export type Wall = {
  own?: ClassmateWork;
  /** In the order of the service. */
  friends: readonly ClassmateWork[];
  students: ReadonlyMap<number, StudentSocialRecord>;
  total: number;
};

const isWork = (work?: Partial<ClassmateWork>): work is ClassmateWork => work?.studentId !== undefined;

/** What a school class has handed in for a lesson, with the names of its students. */
export async function loadWall(courseId: number, lessonId: number, classId: number): Promise<Wall> {
  const {response} = await classWorksModel.getClassHomework(courseId, lessonId, classId);
  const {selfHomework, friendsHomework = [], totalSubmitted: total = 0} = response;
  const own = isWork(selfHomework) ? selfHomework : undefined;
  const friends = friendsHomework.filter(isWork);
  const ids = [...friends, ...(own ? [own] : [])].map(({studentId}) => studentId);
  const students = ids.length > 0 ? (await classWorksModel.getStudentList(ids)).response : [];
  return {own, friends, students: new Map(students.map(student => [student.id, student])), total};
}
