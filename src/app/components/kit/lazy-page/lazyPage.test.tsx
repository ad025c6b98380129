import {act, fireEvent, render, screen} from '@testing-library/react';
import {markUnsaved} from '@/app/navigation/unsavedPages';
import * as newerApp from '@/platform/newerApp';
import {DOUBLE_TAP_MS} from '@/utils/pacing';
import {iconLabel} from '../icon/iconLabels';
import {lazyPage} from './lazyPage';
import {PageBoundary, PageFailure} from './PageFailure';

// Tabs have no bar.
let mockIsTab = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useNavigationState: () => mockIsTab,
}));
const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockGoBack})}));

/** A press right after the last one would count as a double tap. */
const settle = () => act(() => jest.advanceTimersByTimeAsync(2 * DOUBLE_TAP_MS));
async function retry() {
  await settle();
  fireEvent.click(screen.getByText('重试'));
  await settle();
}

beforeAll(() => void jest.useFakeTimers());
afterAll(() => void jest.useRealTimers());

test.each([
  ['the app starts anew, as the server may have a newer one', false, 1],
  ['the app doesn’t start anew while work would be lost', true, 0],
])('a page whose file can’t be fetched offers another try; after the second, %s', async (_, hasWork, restarts) => {
  const done = hasWork ? markUnsaved('essay') : () => undefined;
  const reload = jest.spyOn(newerApp, 'reloadNewerApp').mockReset().mockResolvedValue(false);
  const Lesson = () => <p>Lesson</p>;
  const load = jest.fn(async () => Lesson);
  load.mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  const Page = lazyPage(load);
  render(<Page />);
  await settle();
  expect(reload).not.toHaveBeenCalled();
  await retry();
  expect(reload).toHaveBeenCalledTimes(restarts);
  await retry();
  screen.getByText('Lesson');
  done();
});

test('a page that has crashed can be opened again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  let isBroken = true;
  const Lesson = () => {
    if (isBroken) throw new Error('no data');
    return <p>Lesson</p>;
  };
  render(
    <PageBoundary>
      <Lesson />
    </PageBoundary>,
  );
  isBroken = false;
  await retry();
  screen.getByText('Lesson');
});

test('a page that can’t be opened can be left', async () => {
  mockIsTab = false;
  render(<PageFailure onRetry={() => undefined} />);
  fireEvent.click(screen.getByRole('button', {name: iconLabel('back')}));
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});
