import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {navigationRef} from '@/app/navigation/navigate';
import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {PianoSchedulePage} from './PianoSchedulePage';
import {TeacherSchedulePage} from './TeacherSchedulePage';

/** The service's ids of a room for one child with a chosen teacher, and of half an hour, 25 and 50 minutes. */
const [ONE_TO_ONE, HALF_HOUR, SHORTER, LONGER] = [20, 1, 2, 3];

const at = (time: string) => new Date(time).getTime() / 1000;
let booked: unknown[];
let isOffline = false;

const lesson = {
  appId: APP_IDS.ENGLISH,
  teacher: {id: 11, nickname: 'Emma'},
  courseId: 1,
  lessonId: 2,
  roomTypeId: ONE_TO_ONE,
  businessEntityId: BUSINESS_ENTITY_IDS.t_arvo,
};

/** Opens the times of a teacher on a Wednesday, for a family with credits for classes of these lengths. */
async function open(times: string[], lengths = [HALF_HOUR], page = <TeacherSchedulePage {...lesson} />) {
  jest.useFakeTimers({now: new Date('2026-03-04T09:00')});
  booked = [];
  serve({
    'GET /s/graphql': () =>
      isOffline ? offline : {data: {recommendationTeacherSlotsV2: times.map(time => ({beginAt: at(time), status: 1}))}},
    'GET /s/my/products/scheduleTypes': {[ONE_TO_ONE]: lengths},
    'POST /s/schedules/teachers/11/appointments': ({body}) => {
      booked.push(body);
      return {};
    },
  });
  render(page);
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

const press = (name: string | RegExp) =>
  act(async () => {
    fireEvent.click(screen.getByRole('button', {name}));
    await jest.advanceTimersByTimeAsync(1000);
  });

test.each([
  ['half an hour', [HALF_HOUR, SHORTER], HALF_HOUR],
  ['25 minutes if the family has no others', [SHORTER], SHORTER],
])('a class with a chosen teacher lasts %s', async (_, lengths, durationId) => {
  await open(['2026-03-04T16:00'], lengths);
  await press(/^16:00/);
  await press(chain.appointment.confirmTime);
  expect(booked).toMatchObject([{beginAt: at('2026-03-04T16:00'), durationId}]);
});

test('a parent reads how long a piano class lasts, and books one of that length for the next day', async () => {
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue({routes: []} as never);
  await open(['2026-03-05T16:00'], [], <PianoSchedulePage {...lesson} appId={APP_IDS.PIANO} durationId={LONGER} />);
  expect(screen.getByRole('heading').textContent).toBe('50分钟');
  await press(/^16:00/);
  await press(chain.appointment.confirmTime);
  expect(booked).toMatchObject([{beginAt: at('2026-03-05T16:00'), durationId: LONGER}]);
});

test('if a teacher’s times can’t be loaded, a press tries again', async () => {
  isOffline = true;
  await open(['2026-03-04T16:00']);
  isOffline = false;
  await press(chain.common.netError);
  screen.getByRole('button', {name: /^16:00/});
});

test('a time that was chosen for one day is not booked once the parent has turned to another', async () => {
  await open(['2026-03-04T16:00', '2026-03-05T17:00']);
  await press(/^16:00/);
  await press('3月5日 星期四');
  await press(chain.appointment.confirmTime);
  expect(booked).toEqual([]);
  await press(/^17:00/);
  await press(chain.appointment.confirmTime);
  expect(booked).toMatchObject([{beginAt: at('2026-03-05T17:00')}]);
});
