import {STORAGE_CALENDAR_AHEAD_MINUTE} from '@/constants/storageKeys';
import {checkCalendarPermissionIsOpen} from '../permissions/permissions';
import {storage} from '@/utils/storage';
import {syncCalendarReminder} from './calendarReminder';

jest.mock('../permissions/permissions', () => ({checkCalendarPermissionIsOpen: jest.fn()}));

type Entry = {start: number; end: number; alarmMinutes: number};
const entries = () => Object.values<Entry>(JSON.parse(localStorage.getItem('phone:calendar') ?? '{}'));
const inHours = (hours: number) => Math.floor(Date.now() / 1000) + hours * 3600;
const lengths = () => entries().map(({start, end}) => (end - start) / 60_000);

beforeEach(() => {
  localStorage.clear();
  storage.save(STORAGE_CALENDAR_AHEAD_MINUTE, 10, null);
  jest.mocked(checkCalendarPermissionIsOpen).mockResolvedValue(true);
});

test("a child's classes are added, moved and removed; those of the other child stay", async () => {
  await syncCalendarReminder([{id: 1, beginAt: inHours(5), duration: {id: 2}}], 12);
  await syncCalendarReminder([{id: 2, beginAt: inHours(6)}, {id: 3, beginAt: inHours(7)}], 13); // prettier-ignore
  expect(lengths()).toEqual([25, 30, 30]);

  const moved = inHours(9);
  await syncCalendarReminder([{id: 3, beginAt: moved}], 13);
  expect(lengths()).toEqual([25, 30]);
  expect(entries()[1]).toMatchObject({start: moved * 1000, alarmMinutes: 10});
});

test('an event that the parent has deleted stays away and keeps no other from being moved', async () => {
  const classes = [1, 2].map(id => ({id, beginAt: inHours(id)}));
  await syncCalendarReminder(classes, 12);
  const [first] = Object.keys(JSON.parse(localStorage.getItem('phone:calendar')!));
  const {[first]: _, ...kept} = JSON.parse(localStorage.getItem('phone:calendar')!);
  localStorage.setItem('phone:calendar', JSON.stringify(kept));
  const moved = classes.map(one => ({...one, beginAt: one.beginAt + 60}));
  await syncCalendarReminder(moved, 12);
  expect(entries().map(({start}) => start / 1000)).toEqual([moved[1].beginAt]);
});

test.each([
  ['without permission', 10, false],
  ['when the parent wants none', -1, true],
])('%s there are no reminders', async (_, leadMinutes, isOpen) => {
  storage.save(STORAGE_CALENDAR_AHEAD_MINUTE, leadMinutes, null);
  jest.mocked(checkCalendarPermissionIsOpen).mockResolvedValue(isOpen);
  await syncCalendarReminder([{id: 1, beginAt: inHours(5)}], 12);
  expect(entries()).toEqual([]);
});
