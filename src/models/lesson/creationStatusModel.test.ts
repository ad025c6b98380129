import * as transport from '../core/transport';
import {creationStatusModel} from './creationStatusModel';

test.each([
  ['no class yet', {}, true],
  ['nothing at all', undefined, true],
  ['a room of its own', {roomId: 9}, false],
  ['the room 0', {roomId: 0}, true],
  ["the service's own word", {roomId: 9, isAbsent: true}, true],
])('an art lesson with %s', async (_, body, isAbsent) => {
  jest.spyOn(transport, 'exchange').mockResolvedValue({kind: 'reply', status: 200, body});
  await creationStatusModel.getStatus(7);
  expect(creationStatusModel.state).toEqual({...body, isAbsent});
});
