import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {TeacherSchedulePage} from './TeacherSchedulePage';

/** The service's ids of a room for one child with a chosen teacher, of half an hour and of 25 minutes. */
const [ONE_TO_ONE, HALF_HOUR, SHORTER] = [20, 1, 2];

test.each([
  ['half an hour', [HALF_HOUR, SHORTER], HALF_HOUR],
  ['25 minutes if the family has no others', [SHORTER], SHORTER],
])('a class with a chosen teacher lasts %s', async (_, lengths, durationId) => {
  jest.useFakeTimers({now: new Date('2026-03-04T09:00')});
  const beginAt = new Date('2026-03-04T16:00').getTime() / 1000;
  const booked: unknown[] = [];
  serve({
    'GET /s/graphql': {data: {recommendationTeacherSlotsV2: [{beginAt, status: 1}]}},
    'GET /s/my/products/scheduleTypes': {[ONE_TO_ONE]: lengths},
    'POST /s/schedules/teachers/11/appointments': ({body}) => {
      booked.push(body);
      return {};
    },
  });
  render(
    <TeacherSchedulePage
      appId={APP_IDS.ENGLISH}
      teacher={{id: 11, nickname: 'Emma'}}
      courseId={1}
      lessonId={2}
      roomTypeId={ONE_TO_ONE}
      businessEntityId={BUSINESS_ENTITY_IDS.t_arvo}
    />,
  );
  const press = (name: string | RegExp) =>
    act(async () => {
      fireEvent.click(screen.getByRole('button', {name}));
      await jest.advanceTimersByTimeAsync(1000);
    });
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await press(/^16:00/);
  await press(chain.appointment.confirmTime);
  expect(booked).toMatchObject([{beginAt, durationId}]);
});
