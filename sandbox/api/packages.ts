import {fields, pageFields, pageOf, text} from '../fields.ts';
import {appIdOf, type Booking} from '../school/bookings.ts';
import {titleOf} from '../school/catalogue.ts';
import {localizeRecords} from '../school/data.ts';
import {packagesOf, packageWithChildren} from '../school/packages.ts';
import {DAY} from '../school/timetable.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

const types = `
  extend type Query {
    consumptions(page: Int, pageSize: Int, includeCancelled: Int, includeLegacy: Int, appIds: String): Consumptions
  }
  type Consumptions { total: Int! page: Int! pageSize: Int! result: [Consumption!]! }
  type Consumption {
    appointmentId: Int createdAt: Int! scheduleBeginAt: Int lessonCount: Int! productName: String statusText: String
    productLangNames: [LangName!] lesson: ConsumedLesson course: ConsumedCourse appointment: ConsumedClass type: Int
  }
  type LangName { lang: String! name: String! }
  type ConsumedLesson { name: String! }
  type ConsumedCourse { name: String! nameEn: String! }
  type ConsumedClass { id: Int! beginAt: Int! duration: Duration roomTypeV2: ConsumedRoom course: ConsumedSeries }
  type ConsumedRoom { id: Int! }
  type ConsumedSeries { id: Int! seriesId: Int! }
`;

type ConsumptionQuery = {page?: number; pageSize?: number; appIds?: string};

const numbers = (ids: string) => ids.split(',').map(Number);

/** The family's lesson packages, and what their credits were used for. */
export default function packages(service: Service, {school}: World) {
  const ids = text({pattern: '^-?\\d+(,\\d+)*$'});
  const query = fields({...pageFields, appIds: ids});
  service.get('/s/my/products/main', {query}, call =>
    pageOf(packagesOf(school.credits, call, numbers(call.query.appIds)), call.query),
  );
  service.get('/s/my/products/main/:id/withChild', {}, call => {
    const found = packageWithChildren(school.credits, call, Number(call.params.id));
    if (!found) throw new Refusal('invalid.request', 'the family has no such package', 404);
    return found;
  });
  service.get('/s/students/list', {query: fields({ids})}, ({account, query: asked}) =>
    account.children.filter(({id}) => numbers(asked.ids).includes(id)).map(({id, headerSmall}) => ({id, headerSmall})),
  );

  const record = (booking: Booking) => {
    const {id, slot, cost, purchaseId, bookedAt} = booking;
    const bought = school.credits.purchases.find(one => one.id === purchaseId)!.package;
    const {course} = slot.lesson.chapter;
    return {
      appointmentId: id,
      createdAt: bookedAt ?? slot.beginAt - DAY,
      scheduleBeginAt: slot.beginAt,
      lessonCount: cost,
      productName: bought.name.zh,
      productLangNames: [
        {lang: 'zh-cn', name: bought.name.zh},
        {lang: 'en', name: bought.name.en},
      ],
      statusText: slot.endAt < Date.now() / 1000 ? 'settled' : 'booked',
      lesson: titleOf(slot.lesson),
      course: {name: course.name, nameEn: course.nameEn},
      appointment: {
        id,
        beginAt: slot.beginAt,
        duration: {id: slot.duration},
        roomTypeV2: {id: slot.roomType},
        course: {id: course.id, seriesId: course.seriesId},
      },
    };
  };
  service.graphql(types, {
    consumptions({page = 1, pageSize = 10, appIds = '-1'}: ConsumptionQuery, {child, account}) {
      const wanted = numbers(appIds);
      const used = school.bookings
        .of(child.id)
        .filter(({purchaseId, slot}) => purchaseId && (wanted.includes(-1) || wanted.includes(appIdOf(slot.lesson))))
        .sort((one, other) => other.slot.beginAt - one.slot.beginAt);
      return localizeRecords(account, pageOf(used.map(record), {page, pageSize}));
    },
  });
}
