import type {Service} from '../service.ts';
import type {Child, World} from '../world.ts';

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

export type Appointment = ReturnType<typeof firstClass>;

/** The classes a child has booked, kept for each child. */
export default function appointments(service: Service, world: World) {
  const booked = world.of('appointments', () => new Map<number, Appointment[]>());
  service.graphql(types, {
    incomingAppointments({appIds = '-1'}: {appIds?: string}, {child}) {
      if (!booked.has(child.id)) booked.set(child.id, child.userApps[0]?.vip ? [firstClass(child)] : []);
      const wanted = appIds.split(',').map(Number);
      return booked
        .get(child.id)!
        .filter(({appId, endAt}) => endAt > Date.now() / 1000 && (wanted.includes(-1) || wanted.includes(appId)))
        .sort((one, other) => one.beginAt - other.beginAt);
    },
  });
}

/** The English class that a seeded child has tomorrow at the same full hour. */
function firstClass(child: Child) {
  const beginAt = Math.ceil(Date.now() / 3_600_000) * 3600 + 24 * 3600;
  const id = child.id * 10 + 1;
  const picture = '/lessons/at-the-pond.svg';
  return {
    id,
    scheduleId: id,
    roomId: id,
    status: 0,
    beginAt,
    endAt: beginAt + 25 * 60,
    schoolId: 1,
    businessEntityId: 3,
    appId: 0,
    lesson: {
      id: 2001,
      name: 'At the Pond',
      logoUri: picture,
      logoHDUri: picture,
      listLogoUri: picture,
      coverUri: picture,
      review: false,
      trial: false,
      previewHD: [],
      chapterId: 201,
      chapterIndex: 0,
      books: [],
    },
    roomTypeV2: {id: 2, name: '1:4'},
    course: {
      id: child.level,
      name: `英语 L${child.level}`,
      nameEn: `English L${child.level}`,
      seriesId: 1,
      meta: {cocosProd: 'english'},
    },
    room: {
      id,
      maxStudent: 4,
      students: [
        {id: child.id, nickname: child.nickname, localNickname: child.localNickname, avatar: child.headerSmall},
      ],
    },
    teacher: {id: 501, nickname: 'Emma', headerSmall: 'teachers/emma.svg'},
    progress: {
      lessonId: 2001,
      reviewTestProgress: 0,
      preTestProgress: 0,
      testProgress: 0,
      testSummary: null,
      homework: null,
    },
    books: [],
    note: '',
    duration: {id: 2},
  };
}
