import {fireEvent, render, screen} from '@testing-library/react';
import {Alert} from '@/app/components/kit/alert/Alert';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {chain} from '@/localization/catalogue';
import {CancelButton, ChangeTeacherButton, ChangeTimeButton} from './CardActions';

const {operationCancel, operationChangeTime, operationChangeTeacher, cancelConfirmTips} = chain.appointment;
const beginAt = new Date('2999-03-04T16:30').getTime() / 1000;
const appointment = {
  id: 5,
  beginAt,
  lesson: {id: 3011, name: 'At the table'},
  teacher: {id: 1, nickname: 'Ann'},
} as never;

test.each([
  ['another time', operationChangeTime, {appointmentId: 5, lessonId: 3011, scheduleBeginAt: beginAt}],
  ['another teacher', operationChangeTeacher, {appointmentId: 5, lessonId: 3011, teacher: {id: 1, nickname: 'Ann'}}],
  ['an end', operationCancel, cancelConfirmTips],
])('a family gives a booked class %s', (_, button, shown) => {
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockClear().mockResolvedValue();
  const alert = jest.spyOn(Alert, 'show').mockClear().mockImplementation();
  render(
    <>
      <CancelButton appointment={appointment} />
      <ChangeTimeButton appointment={appointment} />
      <ChangeTeacherButton showUnitName appointment={appointment} />
    </>,
  );
  fireEvent.click(screen.getByText(button));
  const opened = [...sheet.mock.calls.map(([params]) => params), ...alert.mock.calls.map(([{content}]) => content)];
  expect(opened).toEqual([typeof shown === 'string' ? shown : expect.objectContaining(shown)]);
});
