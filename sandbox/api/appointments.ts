import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const types = `
  extend type Query {
    "The child's booked classes that have not ended, for the subjects listed with commas; -1 means all."
    incomingAppointments(appIds: String, withBooks: Int, withNote: Int): [Appointment]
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

/** The classes that a child has booked. */
export default function appointments(service: Service, {school}: World) {
  service.graphql(types, {
    incomingAppointments({appIds = '-1'}: {appIds?: string}, {child}) {
      const wanted = appIds.split(',').map(Number);
      return school.bookings
        .incoming(child.id)
        .map(booking => school.appointment(booking, child))
        .filter(({appId}) => wanted.includes(-1) || wanted.includes(appId));
    },
  });
}
