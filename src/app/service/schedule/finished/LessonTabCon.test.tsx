import {act, render} from '@testing-library/react';
import {serve} from '@test/serve';
import {EVENT_UPDATE_WORKS_REVIEW_STATUS} from '@/constants/events';
import {chain} from '@/localization/catalogue';
import type {AppointmentHistoryRecord} from '@/models/appointment/appointmentRecords';
import {emitEvent} from '@/utils/events';
import {LessonTabCon} from './LessonTabCon';

jest.mock('@/models/passport/tokenModel', () => ({
  ...jest.requireActual('@/models/passport/tokenModel'),
  useIsLogin: () => true,
}));
jest.mock('./FinishedClassCard', () => ({
  FinishedClassCard: ({record}: {record: AppointmentHistoryRecord}) =>
    ` class ${record.id}: ${record.worksReviewStatus}. `,
}));

const {finishedEmpty} = chain.schedule;
/** The service's statuses of a child's picture. */
const [TO_HAND_IN, WITH_TEACHER] = [0, 2];
const read = () => document.body.textContent;

async function open(appointmentHistory?: object) {
  serve({'GET /s/graphql': {data: {appointmentHistory}}});
  render(<LessonTabCon pageType="" visits={0} />);
  expect(read()).not.toContain(finishedEmpty);
  await act(async () => new Promise(resolve => setTimeout(resolve, 50)));
}

test('a picture that was just handed in waits for the teacher', async () => {
  const art = (id: number) => ({id, roomId: 10 * id, lesson: {id: 5}, worksReviewStatus: TO_HAND_IN});
  await open({total: 3, result: [art(1), art(2), {id: 3}]});
  expect(read()).toContain(` class 1: ${TO_HAND_IN}.  class 2: ${TO_HAND_IN}. `);
  // The record of a class without a lesson says nothing to a parent.
  expect(read()).not.toContain('class 3');
  act(() => emitEvent(EVENT_UPDATE_WORKS_REVIEW_STATUS, {roomId: 20}));
  expect(read()).toContain(` class 1: ${TO_HAND_IN}.  class 2: ${WITH_TEACHER}. `);
});

test.each([
  ['there are none', {total: 0, result: []}, true],
  ['the service names no list', undefined, false],
])('the page says that no class is over only if that is known: %s', async (_, history, isKnown) => {
  jest.spyOn(console, 'log').mockImplementation();
  await open(history);
  expect(read()?.includes(finishedEmpty)).toBe(isKnown);
});
