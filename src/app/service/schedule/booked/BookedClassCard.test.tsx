import {fireEvent, render, screen} from '@testing-library/react';
import * as cancelling from '@/app/components/classes/cancelAppointment';
import {EnterClassRetryModal} from '@/app/components/classes/classroom/EnterClassRetryModal';
import * as bookedClass from '@/app/components/lessons/lesson-actions/bookedClass';
import * as navigation from '@/app/navigation/navigate';
import {setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import type {AppointmentRecord} from '@/models/appointment/appointmentRecords';
import type {MoreMenuEntry} from '../components/schedule-card/MoreMenuPopover';
import {BookedClassCard} from './BookedClassCard';

jest.mock('../components/schedule-card/MoreButton', () => ({
  MoreButton: ({links}: {links: MoreMenuEntry[]}) =>
    links
      .filter(({show}) => show)
      .map(({title, onPress}) => (
        <button key={title} onClick={onPress}>
          {title}
        </button>
      )),
}));

/** The service's kinds of rooms. */
const [ROOM_FOR_FOUR, ONE_TO_ONE, AT_SCHOOL] = [2, 20, 16];
/** Its series of courses. */
const [GENERAL, HYBRID] = [1, 18];
const calls = [
  jest.spyOn(EnterClassRetryModal, 'show').mockReturnValue(undefined as never),
  jest.spyOn(bookedClass, 'changeTime').mockImplementation(),
  jest.spyOn(bookedClass, 'changeTeacher').mockImplementation(),
  jest.spyOn(cancelling, 'cancelAppointment').mockImplementation(),
  jest.spyOn(navigation, 'navigate').mockResolvedValue(),
] as jest.SpyInstance[];
const names = ['enter', 'another time', 'another teacher', 'cancel', 'open'];

const {operationChangeTime, operationChangeTeacher} = chain.appointment;
test.each([
  ['a group', ROOM_FOR_FOUR, GENERAL, true, ['another time', 'cancel', 'enter', 'open', 'open'], [operationChangeTime]],
  [
    'a group, long before it',
    ROOM_FOR_FOUR,
    GENERAL,
    false,
    ['another time', 'cancel', 'open', 'open'],
    [operationChangeTime],
  ],
  [
    'one child',
    ONE_TO_ONE,
    GENERAL,
    true,
    ['another teacher', 'cancel', 'enter', 'open', 'open'],
    [operationChangeTeacher, 'Anna'],
  ],
  ['a school', AT_SCHOOL, GENERAL, true, ['open'], []],
  ['a school whose teacher is on a screen', ROOM_FOR_FOUR, HYBRID, true, ['open'], []],
])('what a parent can do with a class for %s', (_, id, seriesId, isOpen, expected, texts) => {
  setCountryByKey('CN');
  const lesson = {id: 5, name: '12'};
  const course = {id: 6, name: '', nameEn: '', seriesId};
  const teacher = {id: 4, nickname: 'Anna'};
  const booked = {id: 1, teacher, appId: APP_IDS.ENGLISH, beginAt: 1_800_000_000, lesson, course, roomTypeV2: {id}};
  render(<BookedClassCard appointment={booked as AppointmentRecord} isOpen={isOpen} pageType="" />);
  const done = screen.getAllByRole('button').flatMap(button => {
    calls.forEach(call => call.mockClear());
    fireEvent.click(button);
    return names.filter((_name, index) => calls[index]!.mock.calls.length > 0);
  });
  expect(done.sort()).toEqual(expected);
  const seen = [operationChangeTime, operationChangeTeacher, 'Anna'].filter(text => screen.queryByText(text));
  expect(seen).toEqual(texts);
});

test.each(['lesson', 'course'])('a class whose %s is unknown is still shown, with its time', unknown => {
  const beginAt = new Date('2026-03-04T16:05').getTime() / 1000;
  const known = {lesson: {id: 5, name: '12'}, course: {id: 6, name: '', nameEn: '', seriesId: GENERAL}};
  const booked = {id: 1, appId: APP_IDS.ENGLISH, beginAt, ...known, [unknown]: undefined};
  render(<BookedClassCard appointment={booked as unknown as AppointmentRecord} isOpen={false} pageType="" />);
  screen.getByText('16:05');
});
