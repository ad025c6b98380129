import {DEFAULT_VALUE_HAS_PERMISSION, DEFAULT_VALUE_NO_PERMISSION} from '@/constants/classTiming';
import {STORAGE_CALENDAR_AHEAD_MINUTE, STORAGE_CALENDAR_FIRST_ALERT} from '@/constants/storageKeys';
import {device} from '@/platform/device';
import {permissions} from '@/platform/permissions';
import type {PermissionStatus} from '@/platform/permissions.types';
import {storage} from '@/utils/storage';
import {Alert} from '../kit/alert/Alert';
import {hidePurpose, showPurpose} from './PermissionPurposeBanner';
import {
  checkAudioPermission,
  checkCalendarPermission,
  checkCalendarPermissionIsOpen,
  checkCameraPermission,
  checkPhotoLibraryPermission,
  ensureAudioPermission,
  requestNotificationPermission,
} from './permissions';

jest.mock('../kit/alert/Alert', () => ({Alert: {show: jest.fn()}}));
jest.mock('./PermissionPurposeBanner', () => ({showPurpose: jest.fn(), hidePurpose: jest.fn()}));

type Statuses = Record<string, PermissionStatus>;

/** What the family saw, in order: the banner, the system's question, the way to the settings. */
let seen: string[];

/** A phone with these statuses, whose family gives these answers when the system asks. */
function phone(statuses: Statuses, answers: Statuses = {}, androidLevel = 33) {
  seen = [];
  const nameOf = (android = '') => android.replace('android.permission.', '');
  jest.mocked(showPurpose).mockImplementation(async () => void seen.push('purpose'));
  jest.mocked(hidePurpose).mockImplementation(() => void seen.push('purpose gone'));
  jest.mocked(Alert.show).mockImplementation(() => void seen.push('settings') as never);
  Object.assign(permissions, {androidLevel});
  jest.spyOn(permissions, 'check').mockImplementation(async ({android}) => statuses[nameOf(android)] ?? 'denied');
  jest.spyOn(permissions, 'request').mockImplementation(async (...asked) => {
    seen.push('question');
    return asked.map(({android}) => answers[nameOf(android)] ?? 'denied');
  });
}

beforeEach(() => localStorage.clear());

test('the family reads what the camera is for before the system asks', async () => {
  const onAnswer = jest.fn();
  phone({}, {CAMERA: 'granted'});
  await checkCameraPermission(onAnswer);
  expect([seen, onAnswer.mock.calls]).toEqual([['purpose', 'question', 'purpose gone'], [[true]]]);
});

test('a blocked camera leads to the settings, and the caller hears of the refusal only on request', async () => {
  const [onGranted, onOutcome] = [jest.fn(), jest.fn()];
  phone({CAMERA: 'blocked'});
  await checkCameraPermission(onGranted);
  await checkCameraPermission(onOutcome, false);
  expect([seen, onGranted.mock.calls, onOutcome.mock.calls]).toEqual([['settings', 'settings'], [], [[false]]]);
});

test('a child can record only if it may use the microphone', async () => {
  const onGranted = jest.fn();
  phone({}, {RECORD_AUDIO: 'denied'});
  await checkAudioPermission(onGranted);
  expect([seen, onGranted.mock.calls]).toEqual([['purpose', 'question', 'purpose gone'], []]);
  phone({RECORD_AUDIO: 'granted'});
  expect(await ensureAudioPermission()).toBe(true);
});

test.each<[string, Statuses, string[], boolean]>([
  ['open', {READ_CALENDAR: 'granted', WRITE_CALENDAR: 'granted'}, [], true],
  ['closed for reading', {READ_CALENDAR: 'blocked', WRITE_CALENDAR: 'granted'}, ['settings'], false],
  ['closed for writing', {READ_CALENDAR: 'granted', WRITE_CALENDAR: 'blocked'}, ['settings'], false],
])('a calendar that is %s', async (_, statuses, shown, isGranted) => {
  const onAnswer = jest.fn();
  phone(statuses);
  await checkCalendarPermission(onAnswer);
  expect([seen, onAnswer.mock.calls]).toEqual([shown, [[isGranted]]]);
  expect(await checkCalendarPermissionIsOpen()).toBe(isGranted);
  expect(storage.load(STORAGE_CALENDAR_FIRST_ALERT)).toBe(isGranted || undefined);
  expect(storage.load(STORAGE_CALENDAR_AHEAD_MINUTE)).toBe(isGranted ? DEFAULT_VALUE_HAS_PERMISSION : undefined);
});

test('a family that has declined reminders gets none by allowing the calendar', async () => {
  storage.save(STORAGE_CALENDAR_AHEAD_MINUTE, DEFAULT_VALUE_NO_PERMISSION, null);
  phone({READ_CALENDAR: 'granted', WRITE_CALENDAR: 'granted'});
  await checkCalendarPermission(() => undefined);
  expect(storage.load(STORAGE_CALENDAR_AHEAD_MINUTE)).toBe(DEFAULT_VALUE_NO_PERMISSION);
});

test('since Android 14 a family can allow only some photos, which is not enough', async () => {
  const onGranted = jest.fn();
  phone({}, {READ_MEDIA_VISUAL_USER_SELECTED: 'granted'}, 34);
  await checkPhotoLibraryPermission(onGranted);
  expect([seen, onGranted.mock.calls]).toEqual([['purpose', 'question', 'purpose gone'], []]);
  phone({READ_MEDIA_IMAGES: 'granted'}, {}, 34);
  await checkPhotoLibraryPermission(onGranted);
  expect([seen, onGranted.mock.calls]).toEqual([[], [[]]]);
});

test.each([
  ['an iPhone', true, 0, {ios: 'photoLibrary'}],
  ['Android 12', false, 32, {android: 'android.permission.WRITE_EXTERNAL_STORAGE'}],
  ['Android 13', false, 33, {android: 'android.permission.READ_MEDIA_IMAGES'}],
])('on %s the album opens once the family allows it', async (_, isIos, level, permission) => {
  const [onGranted, onRefused] = [jest.fn(), jest.fn()];
  phone({}, {}, level);
  Object.assign(device, {isIos});
  await checkPhotoLibraryPermission(onRefused);
  const request = jest.spyOn(permissions, 'request').mockClear().mockResolvedValue(['granted']);
  await checkPhotoLibraryPermission(onGranted);
  Object.assign(device, {isIos: false});
  expect(request.mock.calls).toEqual([[permission]]);
  expect([onRefused.mock.calls.length, onGranted.mock.calls.length]).toEqual([0, 1]);
});

test.each<[PermissionStatus, number, string[]]>([
  ['denied', 33, ['question']],
  ['blocked', 33, []],
  ['denied', 32, []],
])('push messages that are %s, on Android level %i', async (status, level, shown) => {
  phone({POST_NOTIFICATIONS: status}, {}, level);
  await requestNotificationPermission();
  expect(seen).toEqual(shown);
});
