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
