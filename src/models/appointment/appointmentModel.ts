import {getCountry} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import type {AppointmentRecord} from './records';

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
