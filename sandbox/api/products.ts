import {fields, integer, number, optional, text} from '../fields.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** What the family has bought. */
export default function products(service: Service, {school}: World) {
  const summaryQuery = fields({
    seriesId: integer(),
    appIds: text({pattern: '^\\d+(,\\d+)*$'}),
    businessEntityId: text({pattern: '^\\d+(,\\d+)*$'}),
    roomType: optional(integer()),
    beginAt: optional(number()),
    lessonId: optional(integer()),
    isTrial: optional(integer()),
  });
  const numbers = (list: string) => list.split(',').map(Number);
  service.get('/s/my/products/summary', {query: summaryQuery}, ({child, query}) => {
    const {appIds, businessEntityId, roomType, beginAt, isTrial} = query;
    const trial = isTrial === undefined ? undefined : isTrial === 1;
    const question = {appIds: numbers(appIds), entities: numbers(businessEntityId), roomType, beginAt, trial};
    return school.credits.summary(child.id, question);
  });
}
