import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {chain} from '@/localization/catalogue';
import {CashAccountPage} from './CashAccountPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

const at = (time: string) => new Date(time).getTime() / 1000;
const [morning, evening] = [at('2025-03-04T08:05'), at('2025-03-04T18:30')];
const [MORNING, EVENING] = ['2025年03月04日 08:05', '2025年03月04日 18:30'];

const reads = (...texts: string[]) =>
  waitFor(() => texts.forEach(text => expect(document.body.textContent).toContain(text)));

function open(answers: Parameters<typeof serve>[0]) {
  serve({
    'GET /s/user': {id: 7},
    'GET /wallet/balance': {totalBalance: 120.5, cashRecharge: '100', cashReturn: 20.5},
    'GET /my/bills': {total: 0, result: []},
    ...answers,
  });
  signIn();
  render(<CashAccountPage />);
  // Nobody knows the balance yet.
  expect(document.body.textContent).not.toContain('¥');
}

test('a parent reads what is in the wallet, and which payments have filled it', async () => {
  /** The service's statuses of a bill. */
  const [UNPAID, PAID, CLOSED, WAITS_FOR_GROUP, REFUNDING, REFUNDED] = [10, 20, 30, 40, 70, 80];
  const bills = [
    {status: PAID, cashAmount: 100, cashReturn: '20.5', paidAt: morning},
    {status: UNPAID, cashAmount: 30},
    {status: CLOSED, cashAmount: 40},
    {status: WAITS_FOR_GROUP, cashAmount: 50},
    {status: REFUNDING, cashAmount: 60, paidAt: evening},
    {status: REFUNDED, cashAmount: 70, paidAt: evening},
  ].map((bill, id) => ({id, ...bill}));
  const oldest = {id: 99, status: PAID, cashAmount: 80, paidAt: evening};
  open({'GET /my/bills': ({query}) => ({total: 7, result: query?.page === 1 ? bills : [oldest]})});

  const {cash, common} = chain;
  await reads(
    `${cash.rechargeStatus2}+120.5${MORNING}${cash.rechargeRecordTips1({cashAmount: '100', cashReturn: '20.5'})}`,
    `${cash.rechargeStatus1}+30${cash.rechargeRecordTips2({cashAmount: '30'})}`,
    `${cash.rechargeStatus3}+40`,
    `${cash.rechargeStatus4}+50`,
    `${cash.rechargeStatus5}+60${EVENING}`,
    `${cash.rechargeStatus6}+70${EVENING}`,
  );
  fireEvent.click(screen.getByText(common.listLoadMore));
  await reads(`${cash.rechargeStatus2}+80${EVENING}`);
  expect(screen.queryByText(common.listLoadMore)).toBeNull();
  for (const figure of ['¥120.5', `100${cash.balance}`, `20.5${cash.giftBalance}`])
    expect(document.body.textContent).toContain(figure);
});

test('a parent reads which class and which card the wallet has paid for, and how much', async () => {
  /** The service's numbers: what the wallet has paid for, a kind of room and a series of courses. */
  const [CLASS, CARD] = [0, 1];
  const [ROOM_FOR_FOUR, FIRST_LOOKS] = [2, 4];
  const group = {type: CLASS, roomType: ROOM_FOR_FOUR, scheduleBeginAt: evening};
  open({
    'GET /my/consumptions': {
      total: 3,
      result: [
        {
          id: 1,
          ...group,
          studentVipCardId: 4,
          deduction: 0,
          actualPrice: 30,
          lesson: {name: '12'},
          course: {name: 'General English'},
        },
        {
          id: 2,
          ...group,
          deduction: '35',
          actualPrice: '35',
          lesson: {name: '12'},
          course: {name: 'First look', seriesId: FIRST_LOOKS},
        },
        {id: 3, type: CARD, actualPrice: 299, createdAt: morning, vipCard: {name: 'Gold'}},
      ],
    },
  });
  const {cash, roomType} = chain;
  fireEvent.click(await screen.findByRole('tab', {name: cash.consumeRecord}));
  await reads(
    `${cash.actualPrice} 0${roomType.fourStudent}Lesson 12General English${cash.memberPrice}￥30${EVENING}`,
    `${cash.actualPrice} 35${roomType.fourStudent}12First look${cash.originalPrice}￥35${EVENING}`,
    `${cash.cardFee}\u00a0¥299${cash.buy}Gold${MORNING}`,
  );
});
