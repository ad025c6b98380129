import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Alert} from '@/app/components/kit/alert/Alert';
import {iconLabel} from '@/app/components/kit/icon/iconLabels';
import {Toast} from '@/app/components/kit/toast/Toast';
import * as navigation from '@/app/navigation/navigate';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {nowSeconds} from '@/utils/dates';
import {RecommendGiftPage} from './RecommendGiftPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

const {ENGLISH, READ_TRAINING_CAMP} = APP_IDS;
const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
const classOf = (id: number, daysAgo: number, more?: object) => ({
  ...{id, appId: ENGLISH, teacher: {id: 4}, beginAt: nowSeconds() - daysAgo * 24 * 3600},
  ...more,
});
const RATED = 6;

function open(classes: object[] | undefined, callback?: () => void) {
  serve({
    'GET /s/user': {id: 7},
    'GET /s/scholarship': {scholarship: 12_050, totalGet: 30_000, totalExchange: 6},
    'GET /scholarship/exchanges': [],
    'GET /scholarship/configs': [{appId: ENGLISH, course: 0, amount: 3990}],
    'GET /share-poster/data.json': {},
    'GET /s/graphql': ({query}) =>
      JSON.parse(String(query?.variables)).page === 1 ? {data: {appointmentHistory: classes && {result: classes}}} : {},
    'GET /appointments/*/feedback': ({url}) => ({hasFeedback: url.includes(`/${RATED}/`)}),
  });
  return render(<RecommendGiftPage callback={callback} />);
}

beforeEach(() => signIn());

test('a parent reads the family’s scholarship and exchanges it at the service’s price', async () => {
  const onClose = jest.fn();
  const {unmount} = open(undefined, onClose);
  await waitFor(() => expect(document.body.textContent).toMatch(/120\.5可用.*300累计/));
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  fireEvent.click(await screen.findByRole('button', {name: '去邀请'}));
  expect(toast).toHaveBeenCalledWith('活动暂未开放');
  fireEvent.click(screen.getByText(/^累计/));
  expect(navigate.mock.calls).toEqual([['ScholarshipPage']]);
  const {exchangeClass, exchangeNow, exchangeRate} = chain.scholarship;
  fireEvent.click(screen.getByRole('button', {name: exchangeClass}));
  await screen.findByText(exchangeRate({price: 39.9}));
  expect(screen.getByRole('button', {name: exchangeNow}).hasAttribute('disabled')).toBe(false);
  fireEvent.click(screen.getByRole('button', {name: iconLabel('close')}));
  await waitFor(() => expect(screen.queryByRole('button', {name: exchangeNow})).toBeNull());
  // What a purchase leaves to do after this page.
  expect(onClose).not.toHaveBeenCalled();
  unmount();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a balance that could not be loaded is asked for again', async () => {
  const answer = jest.fn().mockReturnValueOnce(offline).mockReturnValue({scholarship: 12_050, totalGet: 0});
  serve({
    'GET /s/user': {id: 7},
    'GET /s/scholarship': answer,
    'GET /scholarship/exchanges': [],
    'GET /share-poster/data.json': {},
  });
  render(<RecommendGiftPage />);
  fireEvent.click(await screen.findByText(chain.common.netError));
  await screen.findByText('120.5');
});

test.each([
  ['the newest that isn’t rated yet', [classOf(RATED, 1), classOf(7, 2), classOf(8, 2)], 7],
  ['none without a teacher', [classOf(7, 1, {teacher: undefined})], undefined],
  ['none of the reading camp', [classOf(7, 1, {appId: READ_TRAINING_CAMP})], undefined],
  ['none that is over for too long', [classOf(7, 3.1)], undefined],
  ['none, if there are none', [], undefined],
  ['none, if the service names no list', undefined, undefined],
])('a press opens the rating of a class: %s', async (_, classes, rated) => {
  const alert = jest.spyOn(Alert, 'show').mockClear().mockImplementation();
  navigate.mockClear();
  open(classes);
  fireEvent.click(await screen.findByRole('button', {name: '去评价'}));
  await act(async () => undefined);
  await waitFor(() => expect([...navigate.mock.calls, ...alert.mock.calls]).toHaveLength(1));
  // Without a class to rate, the dialog leads to those that can be booked.
  alert.mock.lastCall?.[0].buttons?.[0]?.onPress?.();
  const opened = rated ? ['CommentPage', {appointmentId: rated, appId: ENGLISH}] : ['CoursePage'];
  expect(navigate.mock.calls).toEqual([opened]);
});
