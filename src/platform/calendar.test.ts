import type {ExpoCalendar} from 'expo-calendar';
import type {Calendar, CalendarEvent} from './calendar.types';

type Details = {startDate: Date};
/** A calendar of the phone. Nobody can write into that of the public holidays. */
class MockCalendar {
  events: (Details & {id: string})[] = [];
  constructor(
    readonly title: string,
    readonly isReadOnly = false,
  ) {}
  async createEvent(details: Details) {
    if (this.isReadOnly) throw new Error('This calendar can’t be changed');
    const event = {...details, id: `${this.title} ${this.events.length}`};
    this.events.push(event);
    return event;
  }
  listEvents = async (from: Date, to: Date) =>
    this.events.filter(({startDate}) => startDate >= from && startDate <= to);
}
const mockCalendars = [new MockCalendar('Holidays', true), new MockCalendar('Family')];
jest.mock('expo-calendar', () => ({
  ...{AlarmMethod: {}, CalendarAccessLevel: {}, EntityTypes: {}},
  getCalendars: async () => mockCalendars,
  createCalendar: async ({title, source}: ExpoCalendar) => {
    // Android soon deletes a calendar of an account that the phone doesn't have.
    if (!source.isLocalAccount) return new MockCalendar(title);
    return mockCalendars[mockCalendars.push(new MockCalendar(title)) - 1];
  },
}));
const {calendar} = jest.requireActual<{calendar: Calendar}>('./calendar.ts');

test('on a phone, all reminders of classes are in one calendar of their own, apart from the family’s dates', async () => {
  const [start, end] = [new Date(2030, 0, 1, 18), new Date(2030, 0, 1, 19)];
  const lesson: CalendarEvent = {title: 'Class', start, end, alarmMinutes: 10};
  const ids = [await calendar.add(lesson), await calendar.add(lesson)];
  expect(mockCalendars.map(({events}) => events.length)).toEqual([0, 0, 2]);
  expect(await calendar.eventIds(start, end)).toEqual(ids);
});
