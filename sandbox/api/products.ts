import {fields, integer, number, optional, text} from '../fields.ts';
import type {Service} from '../service.ts';

/** Lesson credits of a child: those of a VIP family last for a year of classes. */
const creditsOf = (vip: number) =>
  vip ? {total: 96, used: 22, frozen: 2, left: 72} : {total: 12, used: 4, frozen: 0, left: 8};

/** What the family has bought. */
export default function products(service: Service) {
  const summaryQuery = fields({
    seriesId: integer(),
    appIds: text({pattern: '^\\d+(,\\d+)*$'}),
    businessEntityId: text({pattern: '^\\d+(,\\d+)*$'}),
    roomType: optional(integer()),
    beginAt: optional(number()),
    lessonId: optional(integer()),
    isTrial: optional(integer()),
  });
  service.get('/s/my/products/summary', {query: summaryQuery}, ({child}) => {
    const {total, used, frozen, left} = creditsOf(child.vip);
    const sessions = {totalSessions: total, usedSessions: used, frozenSessions: frozen, leftSessions: left};
    const trial = {trialTotal: 1, trialUsed: 1, trialFrozen: 0, trialLeft: 0};
    const trialSessions = {trialTotalSessions: 1, trialUsedSessions: 1, trialFrozenSessions: 0, trialLeftSessions: 0};
    return {total, used, frozen, left, ...sessions, ...trial, ...trialSessions};
  });
}
