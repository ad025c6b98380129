import type {Account} from '../world.ts';
import {inLanguageOf, isOfChina, type Text} from './data.ts';
import {ROOM} from './subjects.ts';
import {DAY} from './timetable.ts';

type Coupon = {
  name: Text;
  /** In yuan and in dollars. */
  discount: [number, number];
  num: number;
  /** Days from now. */
  from: number;
  until: number;
  status?: number;
  students?: number;
};

const COUPONS: Coupon[] = [
  {name: {zh: '英语小班课优惠券', en: 'English Class Coupon'}, discount: [100, 15], num: 2, from: -30, until: 98},
  {name: {zh: '钢琴陪练优惠券', en: 'Piano Coupon'}, discount: [50, 8], num: 1, from: -30, until: 2.5, students: 1},
  {name: {zh: '新年优惠券', en: 'New Year Coupon'}, discount: [30, 5], num: 0, from: 9, until: 60},
  {name: {zh: '绘本课优惠券', en: 'Picture Book Reading Coupon'}, discount: [20, 3], num: 0, from: -30, until: 0.4},
  {name: {zh: '美术课优惠券', en: 'Art Class Coupon'}, discount: [20, 3], num: 1, from: -60, until: -0.1},
  {
    name: {zh: '英语小班课优惠券', en: 'English Class Coupon'},
    discount: [100, 15],
    num: 1,
    from: -90,
    until: -23,
    status: 2,
  },
  {
    name: {zh: '新人优惠券', en: 'Welcome Coupon'},
    discount: [30, 5],
    num: 0,
    from: -90,
    until: -53,
    status: 3,
    students: 1,
  },
  {name: {zh: '暑期优惠券', en: 'Summer Coupon'}, discount: [50, 8], num: 0, from: -150, until: -100, status: 4},
];

/** The coupons of a family, around their end and after it. */
export function couponsOf(account: Account) {
  const now = Math.floor(Date.now() / 1000);
  const isChina = isOfChina(account);
  return COUPONS.map(({name, discount: [yuan, dollars], num, from, until, status = 0, students}, index) => ({
    id: 5201 + index,
    num,
    name: inLanguageOf(account, name),
    discount: isChina ? yuan : dollars,
    currencyCode: isChina ? 'CNY' : 'USD',
    validityStart: Math.round(now + from * DAY),
    validityFinish: Math.round(now + until * DAY),
    status,
    product: {roomTypeId: students === 1 ? ROOM.one : ROOM.four},
  }));
}
