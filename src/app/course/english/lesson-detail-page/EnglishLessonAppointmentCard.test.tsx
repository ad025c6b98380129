import {render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import type {AppointmentRecord} from '@/models/appointment/appointmentRecords';
import {EnglishLessonAppointmentCard} from './EnglishLessonAppointmentCard';

/** The service's id for lessons whose teacher the family chooses. */
const OWN_TEACHER = 39;
const {operationCancel: cancel, operationChangeTime: changeTime, operationChangeTeacher} = chain.appointment;

test.each([
  ['one child', {maxStudent: 1}, true, 'Mia', [cancel, changeTime]],
  [
    'one child with a teacher of its own',
    {maxStudent: 1, businessEntityId: OWN_TEACHER},
    true,
    'Ann',
    [cancel, operationChangeTeacher],
  ],
  ['four children', {maxStudent: 4}, true, 'Mia', [cancel, changeTime]],
  ['one child, planned by its school', {maxStudent: 1}, false, 'Mia', []],
])('a booked class for %s says who comes, and offers what the family can do about it', (...row) => {
  const [, {maxStudent, ...own}, canChange, person, buttons] = row;
  const room = {maxStudent, students: [{id: 7, nickname: 'Mia'}]};
  const appointment = {beginAt: 0, teacher: {id: 8, nickname: 'Ann'}, room, ...own} as unknown as AppointmentRecord;
  const words = {lessonName: 'Colours', courseName: 'Level 1'};
  render(<EnglishLessonAppointmentCard {...words} appointment={appointment} hideAppointmentButton={!canChange} />);
  expect(screen.getAllByText(/^(Mia|Ann)$/).map(({textContent}) => textContent)).toEqual([person]);
  expect(screen.queryAllByRole('button').flatMap(({textContent}) => textContent || [])).toEqual(buttons);
});

test.each([
  [3, '9'],
  [5, undefined],
])('a booked class for twelve, with %s children so far, says how many seats are free: %s', (count, free) => {
  const students = Array.from({length: count}, (_, id) => ({id, nickname: `Child ${id}`}));
  const appointment = {beginAt: 0, room: {maxStudent: 12, students}} as unknown as AppointmentRecord;
  render(<EnglishLessonAppointmentCard lessonName="" courseName="" appointment={appointment} hideAppointmentButton />);
  expect(screen.queryByText(/^\s*\d+\s*$/)?.textContent.trim()).toBe(free);
});
