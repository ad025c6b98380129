import {fields, integer, list, oneOf, text} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const types = `
  extend type Query {
    "The child's booked classes that have not ended, for the subjects listed with commas; -1 means all."
    incomingAppointments(appIds: String, withBooks: Int, withNote: Int): [Appointment]
    "One page of the classes that are over, the last one first. Days are written as 2026-12-31."
    appointmentHistory(
      appIds: String, startDate: String, endDate: String, page: Int, pageSize: Int, withBooks: Int
    ): FinishedClasses
  }
  type FinishedClasses { total: Int! page: Int! pageSize: Int! result: [FinishedClass!]! }
  type FinishedClass {
    id: Int! roomId: Int! beginAt: Int! endAt: Int! isAbsent: Boolean klassId: Int appId: Int! status: Int! teacherId: Int
    worksReviewStatus: Int hasReplay: Boolean lesson: FinishedLesson lessonDetail: LessonDetail roomTypeV2: FinishedRoomType
    course: FinishedCourse review: ClassReview progress(withHomework: Int): FinishedProgress books: [ScoreBook!] note: String
    duration: Duration teacher: AppointmentTeacher
  }
  type FinishedLesson {
    id: Int! name: String! logoUri: String logoHDUri: String listLogoUri: String coverUri: String review: Boolean trial: Boolean
    bonusScene: [String!] bonusSceneSD: [String!] books: [LessonBook!]
  }
  type LessonDetail { coverUri: String }
  type FinishedRoomType { id: Int! name: String! maxStudentCount: Int }
  type FinishedCourse { id: Int! name: String! nameEn: String! seriesId: Int! level: Int! meta: CourseMeta }
  type ClassReview {
    id: Int! overall: String participation: String recordText: String pronunciation: String grammar: String vocabulary: String
    notes: String
  }
  type FinishedProgress {
    lessonId: Int! roomId: Int preTestProgress: Int testProgress: Int testSummary: TestSummary homework: LessonHomework
  }
  type Appointment {
    id: Int! scheduleId: Int! roomId: Int! status: Int! beginAt: Int! endAt: Int! schoolId: Int! businessEntityId: Int! appId: Int!
    lesson: AppointmentLesson roomTypeV2: RoomType course: AppointmentCourse room: Room teacher: AppointmentTeacher
    progress(withHomework: Int): LessonProgress books: [ScoreBook!] note: String duration: Duration
  }
  type AppointmentLesson {
    id: Int! name: String! logoUri: String logoHDUri: String listLogoUri: String coverUri: String review: Boolean trial: Boolean
    previewHD: [String!] chapterId: Int chapterIndex: Int books: [LessonBook!]
  }
  type LessonBook { id: Int! name: String! logo: String }
  type RoomType { id: Int! name: String! }
  type AppointmentCourse { id: Int! name: String! nameEn: String! seriesId: Int! meta: CourseMeta }
  type CourseMeta { cocosProd: String }
  type Room { id: Int! maxStudent: Int! students: [Classmate!] }
  type Classmate { id: Int! nickname: String localNickname: String avatar: String }
  type AppointmentTeacher { id: Int! nickname: String! headerSmall: String }
  type LessonProgress {
    lessonId: Int! reviewTestProgress: Int preTestProgress: Int testProgress: Int testSummary: TestSummary homework: LessonHomework
  }
  type TestSummary { testAt: Int }
  type LessonHomework { reviewedAt: Int }
  type ScoreBook {
    id: Int! appointmentId: Int! collectionId: Int scoreType: Int bookId: Int scoreId: Int bookName: String scoreName: String
  }
  type Duration { id: Int! }
`;

type HistoryQuery = {appIds?: string; startDate?: string; endDate?: string; page?: number; pageSize?: number};

const numbers = (ids: string) => ids.split(',').map(Number);

/** The classes that a child has booked, and those that it had. */
export default function appointments(service: Service, {school}: World) {
  service.graphql(types, {
    incomingAppointments({appIds = '-1'}: {appIds?: string}, {child}) {
      const wanted = numbers(appIds);
      return school.bookings
        .incoming(child.id)
        .map(booking => school.appointment(booking, child))
        .filter(({appId}) => wanted.includes(-1) || wanted.includes(appId));
    },
    appointmentHistory: ({appIds = '-1', ...query}: HistoryQuery, {child}) =>
      school.history(child, {appIds: numbers(appIds), ...query}),
  });

  const lessonQuery = fields({lessonId: integer(), appIds: text({pattern: '^-?\\d+(,\\d+)*$'})});
  service.get('/s/appointments/history', {query: lessonQuery}, ({query, child}) => ({
    result: school.bookings
      .finished(child.id)
      .filter(({slot, isAbsent}) => slot.lesson.id === query.lessonId && !isAbsent)
      .map(booking => school.finishedClass(booking, child)),
  }));

  const payment = {
    payByWallet: oneOf(0, 1),
    studentCouponId: oneOf(0),
    studentVipCardId: oneOf(0),
    buyVipCardId: oneOf(0),
  };
  service.post('/s/schedules/:id/appointments', {body: fields(payment)}, call => {
    school.bookings.book(call, Number(call.params.id), {byWallet: call.body.payByWallet === 1});
  });
  service.post('/s/rooms/:id/appointments', {body: fields({inviterIds: list(integer()), ...payment})}, call => {
    school.bookings.book(call, Number(call.params.id), {byWallet: call.body.payByWallet === 1});
  });
  const wish = fields({
    courseId: integer(),
    lessonId: integer(),
    beginAt: integer(),
    businessEntityId: integer(),
    durationId: integer(),
  });
  service.post('/s/schedules/teachers/:id/appointments', {body: wish}, call => {
    const {lessonId, beginAt, businessEntityId: entity, durationId: duration} = call.body;
    school.bookings.bookWithTeacher(call, {teacherId: Number(call.params.id), lessonId, beginAt, entity, duration});
  });

  service.post(
    '/s/appointments/:id/changeSchedule',
    {body: fields({toScheduleId: integer()})},
    ({params, body, child}) => school.bookings.move(child.id, Number(params.id), body.toScheduleId),
  );
  service.post('/s/appointments/:id/changeTeacher', {body: fields({teacherId: integer()})}, ({params, body, child}) =>
    school.bookings.changeTeacher(child.id, Number(params.id), body.teacherId),
  );
  service.delete('/s/appointments/:id', {}, call => school.bookings.cancel(call, Number(call.params.id)));
  service.delete('/s/appointments/:id/urgent', {}, call =>
    school.bookings.cancel(call, Number(call.params.id), {urgent: true}),
  );
}
