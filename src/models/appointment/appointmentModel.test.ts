import {serve} from '@test/serve';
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
