import {waitFor} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {ACTIVITY_POSITION} from '@/constants/promotions';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import * as transport from '@/models/core/transport';
import {promotionActivityModel} from '@/models/promotion/promotionActivityModel';
import {userModel} from '@/models/user/userModel';
import {followChild, loadHome} from './loadHome';

/** For children born since 2019. */
const SINCE_2019 = {youngest: Date.UTC(2019, 0) / 1000};

test('a new child is offered what fits its age as soon as its birthday is known', async () => {
  const answers: Record<string, unknown> = {
    '/s/user': {id: 1, birthday: '0000-00-00'},
    '/s/events/promotions/public': [{id: 7, position: ACTIVITY_POSITION.homeFixed, ...SINCE_2019}],
  };
  jest.spyOn(transport, 'exchange').mockImplementation(async ({url}) => {
    const [, body = {}] = Object.entries(answers).find(([path]) => url.endsWith(path)) ?? [];
    return {kind: 'reply', status: 200, body};
  });
  signIn();
  const stop = followChild();
  await loadHome(true);
  const offers = () => promotionActivityModel.state.homeFixedActivities.length;
  expect(offers()).toBe(0);
  const offered = new Promise<void>(resolve => {
    promotionActivityModel.slice.subscribe(() => offers() && resolve());
  });
  await userModel.updateInfo({nickname: 'Leo', birthday: '2019-05-20'});
  await offered;
  stop();
});

test('the next class is known as soon as the home tab opens, so that the family is reminded of it', async () => {
  const lesson = {id: 50, beginAt: 1_780_000_000, lesson: {id: 5}};
  serve({
    'GET /s/user': {id: 1},
    'GET /promotions/public': [],
    'GET /s/graphql': {data: {incomingAppointments: [lesson]}},
  });
  signIn();
  await loadHome(true);
  await waitFor(() => expect(appointmentModel.state).toHaveLength(1));
});
