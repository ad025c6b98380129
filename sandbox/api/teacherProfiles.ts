import {commentsAbout} from '../school/comments.ts';
import {findTeacher, profileOf} from '../school/teachers.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

const types = `
  extend type Query {
    teacher(id: Int!): TeacherProfile
    "One page of what parents say of a teacher's classes in a subject, the newest first."
    teacherFeedbacks(teacherId: Int!, page: Int, pageSize: Int, appId: Int): TeacherFeedbacks
  }
  type TeacherProfile {
    id: Int! appId: Int! nickname: String! username: String givenName: String familyName: String middleName: String
    headerSmall: String headerLarge: String gender: Int countryId: Int address: String age: Int bio: String
    status: TeacherStatus experiences: [TeacherExperience!] certificates: [TeacherCertificate!] follow: TeacherFollow
    teacherRecord: TeacherRecord performance: TeacherPerformance
  }
  type TeacherStatus { employed: Boolean outerDisplay: Boolean }
  type TeacherExperience { id: Int! type: Int period: String institution: String title: String }
  type TeacherCertificate { name: String! }
  type TeacherFollow { following: Int isFollowed: Boolean }
  type TeacherRecord {
    id: Int! teacherId: Int gender: Int certificateHolderName: String certificateNumber: String
    certificateAttachment: String country: String state: String city: String avatar: String highestDegree: String
    subject: String recordNumber: String introVideo: String introAudio: String lifePhotos: [String!]
  }
  type TeacherFeedbacks { total: Int! page: Int! pageSize: Int! result: [TeacherFeedback!]! }
  type TeacherFeedback {
    id: Int! studentId: Int! student: FeedbackStudent rating: Int! review: String course: FeedbackCourse
    lesson: FeedbackLesson beginAt: Int!
  }
  type FeedbackStudent { id: Int! nickname: String! avatar: String mobileSuffix: String }
  type FeedbackCourse { id: Int! level: Int! name: String! abbreviation: String seriesId: Int! }
  type FeedbackLesson { id: Int! name: String! }
`;

type FeedbackQuery = {teacherId: number; page?: number; pageSize?: number};

/** A teacher's own page, and whether the family follows the teacher. */
export default function teacherProfiles(service: Service, {school}: World) {
  service.graphql(types, {
    teacher({id}: {id: number}, {child}) {
      const teacher = findTeacher(id);
      return teacher ? profileOf(teacher, school.followedTeachers(child.id).includes(teacher)) : null;
    },
    teacherFeedbacks: ({teacherId, page = 1, pageSize = 10}: FeedbackQuery) => commentsAbout(teacherId, page, pageSize),
  });

  const follow = '/s/recommendations/nebula/teachers/:id/follow';
  const setFollowed = (childId: number, id: number, isFollowed: boolean) => {
    if (!findTeacher(id)) throw new Refusal('invalid.request');
    school.follow(childId, id, isFollowed);
  };
  service.post(follow, {}, ({params, child}) => setFollowed(child.id, Number(params.id), true));
  service.delete(follow, {}, ({params, child}) => setFollowed(child.id, Number(params.id), false));
}
