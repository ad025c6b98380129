import type {Account} from '../world.ts';
import {inLanguageOf, type Text} from './data.ts';
import {ROOM} from './subjects.ts';
import {DAY} from './timetable.ts';

const CARD = {name: {zh: '澜朵年卡', en: 'Annual Card'}, fee: 299};
const ENGLISH: Text = {zh: '英语基础课程', en: 'General English'};

/** What was paid in and what came with it, how many days ago, and the state that it is in. */
const REFILLS: [amount: number, present: number, days: number, status: number][] = [
  [500, 50, 3, 20],
  [1000, 120, 3.1, 10],
  [300, 0, 76, 20],
  [100, 0, 113, 80],
  [1000, 120, 364, 20],
  [500, 0, 407, 30],
  [200, 0, 420, 70],
];

const nowSeconds = () => Math.floor(Date.now() / 1000);

/** A wallet holds whole presents and the rest of what was paid in. */
export function balanceOf({cash = 0}: Account) {
  const cashReturn = Math.floor(cash / 5);
  return {totalBalance: cash, cashRecharge: String(cash - cashReturn), cashReturn: String(cashReturn)};
}

export const refillsOf = ({cash}: Account) =>
  (cash ? REFILLS : []).map(([cashAmount, cashReturn, days, status], index) => ({
    id: 5001 + index,
    cashAmount: String(cashAmount),
    cashReturn: String(cashReturn),
    paidAt: nowSeconds() - Math.round(days * DAY),
    status,
  }));

/** Twelve classes and the card that made them cheaper. */
export function paymentsOf(account: Account) {
  if (!account.cash) return [];
  const now = nowSeconds();
  const card = {
    id: 5120,
    type: 1,
    createdAt: now - 30 * DAY,
    actualPrice: CARD.fee,
    vipCard: {name: inLanguageOf(account, CARD.name)},
  };
  const classes = Array.from({length: 12}, (_, index) => {
    const isAlone = index % 3 === 2;
    const isMember = index < 6 && !isAlone;
    const price = isAlone ? 125 : isMember ? 28 : 35;
    return {
      id: 5119 - index,
      type: 0,
      roomType: isAlone ? ROOM.one : ROOM.four,
      scheduleBeginAt: now - (1 + index * 5) * DAY,
      createdAt: now - (2 + index * 5) * DAY,
      course: {name: inLanguageOf(account, ENGLISH), seriesId: 1},
      lesson: {name: String(13 - index)},
      studentVipCardId: isMember ? 1 : undefined,
      deduction: String(price),
      actualPrice: price,
    };
  });
  return [...classes.slice(0, 6), card, ...classes.slice(6)];
}
