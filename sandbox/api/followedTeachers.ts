import type {Service} from '../service.ts';

const types = `
  extend type Query { "The teachers whom the child's family follows." followedTeacherList: [FollowedTeacher!] }
  type FollowedTeacher { teacherId: Int! teacher: TeacherCard! performance: TeacherPerformance }
  type TeacherCard { id: Int! age: Int countryId: Int gender: Int nickname: String! headerSmall: String }
  type TeacherPerformance { teacherRating180d: Float }
`;

const teachers = [
  {id: 501, nickname: 'Emma', countryId: 1, gender: 2, age: 31, headerSmall: 'teachers/emma.svg', rating: 4.946},
  {id: 502, nickname: '李文', countryId: 0, gender: 2, age: 28, headerSmall: 'teachers/li-wen.svg', rating: 4.9},
  {id: 503, nickname: 'Mateo', countryId: 1, gender: 1, age: 35, headerSmall: 'teachers/mateo.svg', rating: null},
];

/** Families with lessons of their own follow their teachers. */
export default function followedTeachers(service: Service) {
  service.graphql(types, {
    followedTeacherList: (_values, {child}) =>
      child.vip
        ? teachers.map(({rating, ...teacher}) => ({
            teacherId: teacher.id,
            teacher,
            performance: rating === null ? null : {teacherRating180d: rating},
          }))
        : [],
  });
}
