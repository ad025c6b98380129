import {act, fireEvent, render, screen} from '@testing-library/react';
import {reply, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Toast} from '@/app/components/kit/toast/Toast';
import {setCountryByKey} from '@/constants/countries';
import {EVENT_EXIT_CLASSROOM} from '@/constants/events';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {emitEvent} from '@/utils/events';
import {ToDoListPage} from './ToDoListPage';

jest.mock('@/app/components/kit/hooks/useSharedSound', () => ({useSharedSound: () => ({play: jest.fn()})}));
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

const {ENGLISH} = APP_IDS;
/** The service's numbers of a task and of its statuses. */
const PRACTICE = 7;
const [DOING, DONE] = [1, 4];
const taskOf = (id: number, status: number) => ({
  ...{id, studentId: 7, taskId: PRACTICE, appId: ENGLISH, status, progress: 0, bonus: 0},
  task: {taskId: PRACTICE, name: '', minBonus: 10, maxBonus: 40, appId: ENGLISH},
});
const {get, go, empty} = chain.task;
/** A button says its task too, since many have the same title. */
const starting = (title: string) => ({name: new RegExp(`^${title} `)});

/** `bonus` answers a request for coins. */
async function open(tasks: object[], bonus?: () => unknown) {
  setCountryByKey('CN');
  const world = {tasks, coins: 1250};
  serve({
    'GET /s/user': {id: 7},
    'GET /tasks/studentTasks': ({query}) => ({result: query.page === 1 ? world.tasks : []}),
    'GET /tcoins/conis': () => ({totalGet: 0, totalLeft: world.coins}),
    'GET /recommendation/lessons': [],
    'POST /studentTasks/*/getBonus': () => (bonus ? bonus() : {}),
  });
  signIn();
  render(<ToDoListPage />);
  expect([screen.queryByText(empty), screen.queryByText('0')]).toEqual([null, null]);
  await screen.findByText('1,250');
  return world;
}

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  await act(async () => tokenModel.clearRefreshInterval());
  jest.useRealTimers();
});

test.each([
  ['collects the coins of a task', true, true],
  ['has got them although the service reports a failure', false, true],
  ['is told that the coins aren’t there yet', false, false],
])('a child %s', async (_, isAnswered, isPaid) => {
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  const world = await open([taskOf(1, DONE), taskOf(2, DOING)], () => {
    if (isPaid) Object.assign(world, {tasks: [taskOf(2, DOING)], coins: 1290});
    return isAnswered ? {} : reply(500);
  });
  fireEvent.click(screen.getByRole('button', starting(get)));
  await act(async () => jest.advanceTimersByTimeAsync(5000));
  expect(screen.queryAllByRole('button', starting(get))).toHaveLength(isPaid ? 0 : 1);
  screen.getByText(isPaid ? '1,290' : '1,250');
  screen.getByRole('button', starting(go));
  expect(toast).toHaveBeenCalledTimes(isPaid ? 0 : 1);
});

test('a task is done as soon as the child has left its class', async () => {
  const world = await open([taskOf(1, DOING)]);
  world.tasks = [taskOf(1, DONE)];
  await act(async () => emitEvent(EVENT_EXIT_CLASSROOM));
  screen.getByRole('button', starting(get));
});

test('a child reads that there is nothing left to do', async () => {
  await open([]);
  await screen.findByText(empty);
});
