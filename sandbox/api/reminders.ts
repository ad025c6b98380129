import {fields, oneOf} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** What reminds the parent of a child who is late for class: 0 nothing, 1 a message, 2 a call. */
export default function reminders(service: Service, world: World) {
  const types = world.of('reminders', () => new Map<number, number>());
  const read = (childId: number) => ({type: types.get(childId) ?? 0});
  service.get('/s/reminders', {}, ({child}) => read(child.id));
  service.put('/s/reminders', {body: fields({type: oneOf(0, 1, 2)})}, ({child, body}) => {
    types.set(child.id, body.type);
    return read(child.id);
  });
}
