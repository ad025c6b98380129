import {$api} from '../core/api';
import {RequestFailure} from '../core/request';
import {changeSignIn} from '../core/signIn';
import {exchangeOnce} from './exchange';

const lost = () => new RequestFailure($api.post('/'), 'offline');
const refused = () => new RequestFailure($api.post('/'), 'sold out', 400);

let coins: number;
let sent: string[];
const order = (name: string, {answer, isDone = true}: {answer?: () => Error; isDone?: boolean} = {}) => ({
  order: name,
  send: async () => {
    sent.push(name);
    if (isDone) coins -= 100;
    if (answer) throw answer();
  },
  readBalance: async () => coins,
});

beforeEach(() => {
  jest.useFakeTimers();
  coins = 1000;
  sent = [];
});
afterEach(() => jest.useRealTimers());

/** Lets all waits pass and tells how it ended. */
async function endOf(exchange: Promise<boolean>) {
  const end = exchange.then(
    isToTell => (isToTell ? 'done' : 'nobody to tell'),
    (failure: Error) => failure.message,
  );
  await jest.advanceTimersByTimeAsync(7000);
  return end;
}

test.each([
  ['answered', {}, 'done'],
  ['done, but the answer was lost', {answer: lost}, 'done'],
  ['lost on its way', {answer: lost, isDone: false}, 'offline'],
  ['done, and refused when the network sent it again', {answer: refused}, 'done'],
  ['refused', {answer: refused, isDone: false}, 'sold out'],
])('an exchange that was %s', async (name, how, end) => {
  expect(await endOf(exchangeOnce(order(name, how)))).toBe(end);
});

test('two presses exchange once, and a later wish for the same is a new one', async () => {
  const [first, second] = [exchangeOnce(order('bottle')), exchangeOnce(order('bottle'))];
  expect([await endOf(first), await endOf(second), sent.length]).toEqual(['done', 'done', 1]);
  await endOf(exchangeOnce(order('bottle')));
  expect(coins).toBe(800);
});

test('what went through after all is not sent again', async () => {
  expect(await endOf(exchangeOnce(order('kite', {answer: lost, isDone: false})))).toBe('offline');
  coins -= 100;
  expect([await endOf(exchangeOnce(order('kite'))), sent]).toEqual(['done', ['kite']]);
  expect([await endOf(exchangeOnce(order('kite'))), sent.length]).toEqual(['done', 2]);
});

test('two gifts at a time: one that was lost is not taken for the other, whose coins are gone', async () => {
  const lamp = exchangeOnce(order('lamp', {answer: lost, isDone: false}));
  const ends = [exchangeOnce(order('bottle')), lamp, exchangeOnce(order('bottle'))].map(endOf);
  expect([await Promise.all(ends), coins]).toEqual([['done', 'offline', 'done'], 900]);
});

test('no child pays for what was asked before it was chosen', async () => {
  const end = exchangeOnce(order('bottle'));
  changeSignIn();
  expect([await endOf(end), sent]).toEqual(['nobody to tell', []]);
});

test('nothing is sent as long as the balance is unknown', async () => {
  const readBalance = () => Promise.reject(lost());
  expect(await endOf(exchangeOnce({...order('globe'), readBalance}))).toBe('offline');
  expect(sent).toEqual([]);
});
