import * as transport from '../core/transport';
import {creationStatusModel} from './creationStatusModel';

test.each([
  ['if the record is empty', {}, true],
  ['if there is no record', undefined, true],
  ['unless it was in a room', {roomId: 9}, false],
  ['if the room is 0', {roomId: 0}, true],
  ['if the service says so', {roomId: 9, isAbsent: true}, true],
])('the child was absent from an art lesson %s', async (_, body, isAbsent) => {
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body});
  await creationStatusModel.getStatus(7);
  expect(creationStatusModel.state).toEqual({...body, isAbsent});
});
