import dayjs from 'dayjs';
import {STORAGE_CACHE_TIME} from '@/constants/config';
import {STORAGE_POSTER_SHARE, STORAGE_SHOW_POSTER_MODAL_SUBJECT} from '@/constants/storageKeys';
import {APP_IDS} from '@/constants/subjects';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {storage} from '@/utils/storage';

/** Notes that today's first booking in a subject has been followed up. */
export function updatePosterSubjectStorage(appId: APP_IDS) {
  const handled = storage.load(STORAGE_SHOW_POSTER_MODAL_SUBJECT) ?? [];
  storage.save(STORAGE_SHOW_POSTER_MODAL_SUBJECT, [...handled, appId], STORAGE_CACHE_TIME);
}

/**
 * Follows every booking. `onFirst` runs for the first one of a subject; half an hour after the first of all, each counts
 * as the first again. The piano pages note their subject themselves, in `onFirst`.
 */
export function appointSuccess(appId: APP_IDS, onFirst?: () => void) {
  const today = dayjs().startOf('day').unix();
  const handled =
    storage.load(STORAGE_POSTER_SHARE) === today ? storage.load(STORAGE_SHOW_POSTER_MODAL_SUBJECT) : undefined;
  if (handled?.includes(appId)) return;
  if (!handled) {
    storage.save(STORAGE_SHOW_POSTER_MODAL_SUBJECT, [], null);
    storage.save(STORAGE_POSTER_SHARE, today, STORAGE_CACHE_TIME);
  }
  onFirst?.();
  if (appId !== APP_IDS.PIANO) updatePosterSubjectStorage(appId);
}

type ChosenClass = {
  lessonId: number;
  courseId?: number;
  appId: APP_IDS;
  /** In unix seconds. */
  scheduleBeginAt: number;
  businessEntityId?: number;
};

/** Tells which days and hours families like. */
export function sendAppointAnalyticsEvent({lessonId, courseId, appId, scheduleBeginAt, businessEntityId}: ChosenClass) {
  const start = dayjs.unix(scheduleBeginAt);
  tarvoAnalytic.sendAnalyticsEvent({
    event: 'clk_confirm_appoint',
    appId,
    businessEntityId,
    props: {
      week: String(start.day() || 7),
      hour: start.format('HHmm'),
      classTs: scheduleBeginAt,
      lessonId,
      courseId,
    },
  });
}
