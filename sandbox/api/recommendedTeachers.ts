import {DURATION} from '../school/subjects.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const types = `
  extend type Query {
    "Who can teach a lesson: at one moment, at one of several that are listed with commas, or at all."
    recommendationTeachersV2(
      lessonId: Int, businessEntityId: Int, roomTypeId: Int, beginAt: Int, studentLocationId: Int, duration: Int
      dateRanges: String
    ): [RecommendedTeacher!]
    "The coming two weeks of one teacher."
    recommendationTeacherSlotsV2(
      id: Int!, lessonId: Int, studentLocationId: Int, businessEntityId: Int, duration: Int
    ): [TeacherSlot!]
  }
  type RecommendedTeacher {
    teacherId: Int! followed: Boolean! teacher: TeacherCard! performance: TeacherPerformance
  }
  type TeacherSlot { beginAt: Int! status: Int! }
`;

type TeacherQuery = {lessonId?: number; beginAt?: number; dateRanges?: string; duration?: number};

/** The teachers among whom a parent chooses, and their free times. */
export default function recommendedTeachers(service: Service, {school}: World) {
  service.graphql(types, {
    recommendationTeachersV2({lessonId = 0, beginAt, dateRanges, duration}: TeacherQuery, {child}) {
      const times = beginAt ? [beginAt] : (dateRanges || undefined)?.split(',').map(Number);
      const followed = school.followedTeachers(child.id);
      return school.schedules.recommendedTeachers(lessonId, {times, duration}).map(teacher => ({
        teacherId: teacher.id,
        followed: followed.includes(teacher),
        teacher,
        performance: {teacherRating180d: teacher.rating},
      }));
    },
    recommendationTeacherSlotsV2: ({id, duration = DURATION[25]}: {id: number; duration?: number}) =>
      school.bookings.teacherTimes(id, duration).map(({beginAt, isFree}) => ({beginAt, status: Number(isFree)})),
  });
}
