import {serve} from '@test/serve';
import {changeSignIn} from '../core/signIn';
import {appointmentModel} from './appointmentModel';

test('a class that was cancelled doesn’t come back with a late reply', async () => {
  const [before, after] = [[{id: 1}, {id: 2}], [{id: 2}]].map(incomingAppointments => ({data: {incomingAppointments}}));
  let arrive = () => {};
  const late = new Promise(resolve => (arrive = () => resolve(before)));
  const replies = [late, after];
  serve({'GET /s/graphql': () => replies.shift()});
  const early = appointmentModel.getAppointment();
  await appointmentModel.getAppointment();
  arrive();
  await early;
  expect(appointmentModel.state.map(({id}) => id)).toEqual([2]);
});

test('after another child was chosen, its own classes are shown, though those of the first are a moment old', async () => {
  const classesOf = (id: number) => ({data: {incomingAppointments: [{id}]}});
  serve({'GET /s/graphql': classesOf(1)});
  await appointmentModel.getAppointment(true);
  changeSignIn();
  serve({'GET /s/graphql': classesOf(2)});
  await appointmentModel.getAppointment(true);
  expect(appointmentModel.state).toEqual([{id: 2}]);
});

test('a class that was just booked is among the booked ones at once', async () => {
  const classes = [{id: 1}];
  serve({'GET /s/graphql': () => ({data: {incomingAppointments: classes}})});
  await appointmentModel.getAppointment(true);
  classes.push({id: 2});
  await appointmentModel.getAppointment();
  expect(appointmentModel.state.map(({id}) => id)).toEqual([1, 2]);
});

test.each([
  ['of a chosen time', 'POST /schedules/7/appointments', () => appointmentModel.createAppointmentWithSchedule(7)],
  ['that others have booked', 'POST /rooms/7/appointments', () => appointmentModel.createAppointmentWithRoom(7)],
])('a class %s costs lesson credits, and neither cash nor a coupon nor a member’s card', async (_, path, book) => {
  const exchange = serve({[path]: undefined});
  await book();
  const prices = {payByWallet: 0, studentCouponId: 0, studentVipCardId: 0, buyVipCardId: 0};
  expect(exchange.mock.lastCall?.[0].body).toMatchObject(prices);
});
