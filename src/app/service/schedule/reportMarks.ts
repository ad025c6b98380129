import {useSyncExternalStore} from 'react';
import {REPORT_WATCH_EVENT} from '@/constants/events';
import {REPORT_WATCH_STORAGE} from '@/constants/storageKeys';
import {emitEvent, onEvent} from '@/utils/events';
import {storage} from '@/utils/storage';

const follow = (listener: () => void) => onEvent(REPORT_WATCH_EVENT, listener);

/** Whether the report of a class was opened on this device. */
export const useIsReportRead = (roomId: number) =>
  useSyncExternalStore(follow, () => storage.load(REPORT_WATCH_STORAGE, String(roomId)) === true);

/** The report of a class counts as read from now on. */
export function markReportRead(roomId: number) {
  storage.save(REPORT_WATCH_STORAGE, true, null, String(roomId));
  emitEvent(REPORT_WATCH_EVENT);
}
