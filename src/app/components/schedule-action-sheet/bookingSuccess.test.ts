import {STORAGE_SHOW_POSTER_MODAL_SUBJECT} from '@/constants/storageKeys';
import {APP_IDS} from '@/constants/subjects';
import {storage} from '@/utils/storage';
import {appointSuccess, updatePosterSubjectStorage} from './bookingSuccess';

const {ART, ENGLISH, PIANO} = APP_IDS;
const HALF_AN_HOUR = 30 * 60_000;

test('the first booking in each subject is followed up once, and again after half an hour', () => {
  jest.useFakeTimers({now: new Date(2026, 2, 4, 12)});
  const followed: APP_IDS[] = [];
  const book = (appId: APP_IDS) =>
    appointSuccess(appId, () => {
      followed.push(appId);
      if (appId === PIANO) updatePosterSubjectStorage(appId);
    });
  [ENGLISH, ENGLISH, ART, PIANO, PIANO].forEach(book);
  expect(followed).toEqual([ENGLISH, ART, PIANO]);
  expect(storage.load(STORAGE_SHOW_POSTER_MODAL_SUBJECT)).toEqual([ENGLISH, ART, PIANO]);

  jest.advanceTimersByTime(HALF_AN_HOUR + 1);
  book(ART);
  expect([followed.at(-1), storage.load(STORAGE_SHOW_POSTER_MODAL_SUBJECT)]).toEqual([ART, [ART]]);
});
