import {act, fireEvent, render, screen} from '@testing-library/react';
import {lost, reply, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Alert} from '@/app/components/kit/alert/Alert';
import {Toast} from '@/app/components/kit/toast/Toast';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {setLanguage} from '@/localization/language';
import type {Exchange} from '@/models/core/transport';
import {tokenModel} from '@/models/passport/tokenModel';
import {ScholarshipPage} from './ScholarshipPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

const {ENGLISH, READ_TRAINING_CAMP, MATH_K12} = APP_IDS;
/** The service's numbers: the kind of an award, and the courses. */
const RATED_A_CLASS = 1;
const [IN_GROUPS, READING] = [0, 3];

const at = (time: string) => new Date(time).getTime() / 1000;
const thisYear = at('2026-03-04T16:05');

/** A family with 120.5 yuan. `order` answers the next exchange. */
async function open(order?: (request: Exchange) => unknown) {
  const summary = {scholarship: 12_050, totalGet: 30_000, totalExchange: 6};
  const exchanges = [
    {appId: ENGLISH, course: IN_GROUPS, amount: 2, consume: 8000, createdAt: thisYear},
    {appId: READ_TRAINING_CAMP, course: READING, amount: 1, consume: 5500, createdAt: thisYear},
    {appId: MATH_K12, course: IN_GROUPS, amount: 3, consume: 12_000, createdAt: thisYear},
  ];
  const exchange = serve({
    'GET /s/user': {id: 7},
    'GET /s/scholarship': () => ({...summary}),
    'GET /scholarship/configs': [{appId: ENGLISH, course: IN_GROUPS, amount: 4000}],
    'GET /scholarship/history': [
      {awardType: RATED_A_CLASS, appId: MATH_K12, amount: 250, createdAt: thisYear},
      {awardType: RATED_A_CLASS, memo: '春节红包', amount: 8800, createdAt: at('2025-02-01T09:00')},
    ],
    'GET /scholarship/exchanges': () => [...exchanges],
    'GET /products/summary': {left: 2},
    'POST /scholarship/exchanges': order,
  });
  signIn();
  render(<ScholarshipPage />);
  // Nobody knows the amounts yet.
  expect(screen.queryByText('0')).toBeNull();
  await screen.findByText('120.5');
  return {exchange, summary, exchanges};
}

beforeEach(() => jest.useFakeTimers({now: new Date('2026-12-25T14:00')}));
afterEach(() => {
  tokenModel.clearRefreshInterval();
  jest.useRealTimers();
});

test.each([
  ['zh', ['英语-基础课程（四人班）', '英语阅读（15分钟）', '数学']],
  ['en', ['English', 'English', 'Math']],
])(
  'a parent reads what the family was awarded, and which lessons it became: %s',
  async (language, [group, book, math]) => {
    await setLanguage(language);
    await open();
    const {useablePrice, totalPrice, exchangedClass, exchangeClassNumber} = chain.scholarship;
    const withParent = ({parentElement}: HTMLElement) => parentElement!.textContent;
    const figures = [useablePrice, totalPrice, exchangedClass].map(title => withParent(screen.getByText(title)));
    expect(figures).toEqual([
      expect.stringContaining('120.5'),
      expect.stringContaining('300'),
      expect.stringContaining('6'),
    ]);
    // The awards are on the first tab, the exchanges on the second.
    expect(screen.getAllByText(/^[+-] \d/).map(withParent)).toEqual([
      `课后评价${math}03月04日 16:05+ 2.5`,
      '春节红包2025年02月01日 09:00+ 88',
      `${exchangeClassNumber({amount: 2})}${group}03月04日 16:05- 80`,
      `${exchangeClassNumber({amount: 1})}${book}03月04日 16:05- 55`,
      `${exchangeClassNumber({amount: 3})}${math}03月04日 16:05- 120`,
    ]);
  },
);

test.each([
  ['went through', {}, () => chain.scholarship.exchangeSuccess, true],
  ['was refused', reply(400, {code: 'scholarship.notEnough'}), () => chain.scholarship.exchangeFail, false],
  ['got no answer', lost, () => chain.common.netError, false],
])('a parent is told the truth if an exchange %s', async (_, answer, told, isDone) => {
  await setLanguage('zh');
  const ordered: unknown[] = [];
  const {exchange, summary, exchanges} = await open(({body}) => {
    ordered.push(body);
    if (isDone) {
      exchanges.unshift({...exchanges[0]!, consume: 8010, createdAt: thisYear + 60});
      summary.scholarship = 4040;
    }
    return answer;
  });
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  // The button that agrees comes first.
  jest.spyOn(Alert, 'show').mockImplementation(({buttons}) => buttons?.[0]?.onPress?.() as never);
  const {exchangeClass, exchangeNow, consumption} = chain.scholarship;
  const openSheet = () => fireEvent.click(screen.getByRole('button', {name: exchangeClass}));
  openSheet();
  fireEvent.click(await screen.findByRole('button', {name: '+1'}));
  exchange.mockClear();
  fireEvent.click(screen.getByRole('button', {name: exchangeNow}));
  await act(async () => jest.advanceTimersByTimeAsync(20_000));

  expect(ordered).toEqual([expect.objectContaining({appId: ENGLISH, course: IN_GROUPS, amount: 2})]);
  expect(toast.mock.calls.map(([text]) => text)).toEqual([told()]);
  // The sheet closes, and the page shows the new balance and the new record.
  const isSeen = [
    !screen.queryByRole('button', {name: exchangeNow}),
    ...['40.4', '- 80.1'].map(text => !!screen.queryByText(text)),
  ];
  expect(isSeen).toEqual([isDone, isDone, isDone]);
  // The tab "Me" shows the credits.
  expect(exchange.mock.calls.some(([{url}]) => url.endsWith('/products/summary'))).toBe(isDone);
  // What is left pays for one lesson only.
  openSheet();
  expect(document.body.textContent).toMatch(new RegExp(`${consumption}\\s${isDone ? 40 : 80}\\s`));
});
