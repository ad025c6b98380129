import {fireEvent, render, screen} from '@testing-library/react';
import * as cancelling from '@/app/components/classes/cancelAppointment';
import {EnterClassRetryModal} from '@/app/components/classes/classroom/EnterClassRetryModal';
import * as bookedClass from '@/app/components/lessons/lesson-actions/bookedClass';
import {setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import type {AppointmentRecord} from '@/models/appointment/appointmentRecords';
import type {MoreMenuEntry} from '../components/schedule-card/MoreMenuPopover';
import {BookedClassCard} from './BookedClassCard';

jest.mock('../components/schedule-card/MoreButton', () => ({
  MoreButton: ({links}: {links: MoreMenuEntry[]}) =>
    links.filter(({show}) => show).map(({title, onPress}) => <button key={title} onClick={onPress} />),
}));

/** The service's kinds of rooms. */
const [ROOM_FOR_FOUR, ONE_TO_ONE, AT_SCHOOL] = [2, 20, 16];
const calls = [
  jest.spyOn(EnterClassRetryModal, 'show').mockReturnValue(undefined as never),
  jest.spyOn(bookedClass, 'changeTime').mockImplementation(),
  jest.spyOn(bookedClass, 'changeTeacher').mockImplementation(),
  jest.spyOn(cancelling, 'cancelAppointment').mockImplementation(),
] as jest.SpyInstance[];
const names = ['enter', 'another time', 'another teacher', 'cancel'];

test.each([
  ['a group', ROOM_FOR_FOUR, true, ['another time', 'cancel', 'enter']],
  ['a group, long before it', ROOM_FOR_FOUR, false, ['another time', 'cancel']],
  ['one child', ONE_TO_ONE, true, ['another teacher', 'cancel', 'enter']],
  ['a school', AT_SCHOOL, true, []],
])('what a parent can do with a class for %s', (_, id, isOpen, expected) => {
  setCountryByKey('CN');
  const lesson = {id: 5, name: '12'};
  const course = {id: 6, name: '', nameEn: '', seriesId: 1};
  const booked = {id: 1, appId: APP_IDS.ENGLISH, beginAt: 1_800_000_000, lesson, course, roomTypeV2: {id}};
  render(<BookedClassCard appointment={booked as AppointmentRecord} isOpen={isOpen} pageType="" />);
  const done = screen.getAllByRole('button').flatMap(button => {
    calls.forEach(call => call.mockClear());
    fireEvent.click(button);
    return names.filter((_name, index) => calls[index]!.mock.calls.length > 0);
  });
  expect(done.sort()).toEqual(expected);
});
