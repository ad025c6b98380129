import {getCountry} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

/** A booked class as the service sends it. Times are in unix seconds, and any nested record may be missing. */
export type AppointmentRecord = {
  id: number;
  /** The slot that was booked. */
  scheduleId: number;
  roomId: number;
  status: number;
  beginAt: number;
  endAt: number;
  schoolId: number;
  businessEntityId: number;
  appId: number;
  lesson?: {
    id: number;
    name: string;
    logoUri?: string;
    logoHDUri?: string;
    listLogoUri?: string;
    coverUri?: string;
    review?: boolean;
    trial?: boolean;
    /** Where the preview's files lie. */
    previewHD?: string[];
    /** The unit; `chapterIndex` counts from 0. */
    chapterId?: number;
    chapterIndex?: number;
    books?: {id: number; name: string; logo?: string}[];
  } | null;
  roomTypeV2?: {id: number; name: string} | null;
  course?: {id: number; name: string; nameEn: string; seriesId: number; meta?: {cocosProd?: string} | null} | null;
  room?: {
    id: number;
    maxStudent: number;
    students?: {id: number; nickname?: string; localNickname?: string; avatar?: string}[];
  } | null;
  teacher?: {id: number; nickname: string; headerSmall?: string} | null;
  /** In percent. */
  progress?: {
    lessonId: number;
    reviewTestProgress?: number;
    preTestProgress?: number;
    testProgress?: number;
    testSummary?: {testAt?: number} | null;
    homework?: {reviewedAt?: number} | null;
  } | null;
  /** The piano scores for this class. */
  books?: {
    id: number;
    appointmentId: number;
    collectionId?: number;
    scoreType?: number;
    bookId?: number;
    scoreId?: number;
    bookName?: string;
    scoreName?: string;
  }[];
  note?: string;
  duration?: {id: number} | null;
};

const INCOMING = `query ($appIds: String, $withBooks: Int, $withNote: Int, $withHomework: Int) {
  incomingAppointments(appIds: $appIds, withBooks: $withBooks, withNote: $withNote) {
    id scheduleId roomId status beginAt endAt schoolId businessEntityId appId
    lesson {
      id name logoUri logoHDUri listLogoUri coverUri review trial previewHD chapterId chapterIndex
      books { id name logo }
    }
    roomTypeV2 { id name }
    course { id name nameEn seriesId meta { cocosProd } }
    room { id maxStudent students { id nickname localNickname avatar } }
    teacher { id nickname headerSmall }
    progress(withHomework: $withHomework) {
      lessonId reviewTestProgress preTestProgress testProgress testSummary { testAt } homework { reviewedAt }
    }
    books { id appointmentId collectionId scoreType bookId scoreId bookName scoreName }
    note
    duration { id }
  }
}`;
const CACHED_MS = 60_000;

/** The child's booked classes that are still to come, in the service's order. */
class AppointmentModel extends SignedInModel<AppointmentRecord[]> {
  protected initialState: AppointmentRecord[] = [];

  getAppointment = this.request(
    (useCache: boolean = false, withHomework: boolean = false) =>
      $api.graphql<{incomingAppointments: AppointmentRecord[] | null}>(
        '/s/graphql',
        INCOMING,
        {
          appIds: (getCountry().appIds.length ? getCountry().appIds : [APP_IDS.ALL]).join(','),
          withHomework: Number(withHomework),
          withBooks: 1,
          withNote: 1,
        },
        {throttle: {duration: CACHED_MS, enable: useCache}},
      ),
    (_, {response}) => response.data?.incomingAppointments ?? [],
  );
}

export const appointmentModel = new AppointmentModel();
