import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const types = `
  extend type Query { "The teachers whom the child's family follows." followedTeacherList: [FollowedTeacher!] }
  type FollowedTeacher { teacherId: Int! teacher: TeacherCard! performance: TeacherPerformance }
  type TeacherCard { id: Int! age: Int countryId: Int gender: Int nickname: String! headerSmall: String }
  type TeacherPerformance { teacherRating180d: Float }
`;

export default function followedTeachers(service: Service, {school}: World) {
  service.graphql(types, {
    followedTeacherList: (_values, {child}) =>
      school.followedTeachers(child.id).map(teacher => ({
        teacherId: teacher.id,
        teacher,
        performance: {teacherRating180d: teacher.rating},
      })),
  });
}
