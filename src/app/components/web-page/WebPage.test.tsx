import {act, fireEvent, render, screen} from '@testing-library/react';
import {useImperativeHandle as mockHandle, type Ref} from 'react';
import {chain} from '@/localization/catalogue';
import type {WebViewHandle, WebViewProps} from '@/platform/webView.types';
import {iconLabel} from '../kit/icon/iconLabels';
import {WebPage} from './WebPage';

const mockClose = jest.fn();
const mockPush = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({goBack: mockClose, push: mockPush}),
}));

let mockPage: WebViewProps;
const mockStepBack = jest.fn();
jest.mock('@/platform/WebView', () => ({
  WebView: ({ref, ...props}: WebViewProps & {ref: Ref<Partial<WebViewHandle>>}) => {
    mockHandle(ref, () => ({goBack: mockStepBack}));
    mockPage = props;
    return null;
  },
}));

const SITE = 'https://www.example.com';
const isFailed = () => screen.queryByText(chain.common.netError) !== null;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const pressBack = () => fireEvent.click(screen.getByLabelText(iconLabel('back')));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test('a page that doesn’t come can be fetched again, and shows even when it comes late', () => {
  render(<WebPage url={SITE} />);
  const first = mockPage.url;
  pass(14_000);
  expect(isFailed()).toBe(false);
  pass(1000);
  expect(isFailed()).toBe(true);
  fireEvent.click(screen.getByText(chain.common.netError));
  expect([isFailed(), mockPage.url === first]).toEqual([false, false]);
  act(() => mockPage.onHttpError!());
  expect(isFailed()).toBe(true);
  act(() => mockPage.onLoad!());
  pass(15_000);
  expect(isFailed()).toBe(false);
});

test('the back button goes back in the page first, and leaves one that only leads forward again', () => {
  render(<WebPage url={SITE} />);
  act(() => mockPage.onNavigate!({url: `${SITE}/2`, title: 'Two', canGoBack: true}));
  screen.getByText('Two');
  pressBack();
  expect([mockStepBack.mock.calls.length, mockClose.mock.calls.length]).toEqual([1, 0]);
  // The first page opens the second one at once.
  act(() => {
    mockPage.onLoad!();
    mockPage.onLoad!();
    mockPage.onNavigate!({url: `${SITE}/2`, title: '', canGoBack: true});
  });
  pressBack();
  expect([mockStepBack.mock.calls.length, mockClose.mock.calls.length]).toEqual([1, 1]);
});

test('the screen opens another address when it is given one, and hears what its page says', () => {
  const onPostMessage = jest.fn();
  const {rerender} = render(<WebPage url={SITE} />);
  act(() => mockPage.onLoad!());
  rerender(<WebPage url={`${SITE}/bought`} onPostMessage={onPostMessage} />);
  expect(mockPage.url).toMatch(`${SITE}/bought`);
  const message = {type: 'freeBuy', page: 'webPage', params: {url: SITE}};
  act(() => mockPage.onMessage!(JSON.stringify(message), SITE));
  expect([onPostMessage.mock.calls, mockPush.mock.calls]).toEqual([[[message, SITE]], []]);
});

test('a page can open only web pages', () => {
  render(<WebPage url={SITE} />);
  const ask = (url: string) => act(() => mockPage.onMessage!(JSON.stringify({page: 'webPage', params: {url}}), SITE));
  ask('javascript:alert(1)');
  expect(mockPush).not.toHaveBeenCalled();
  ask(`${SITE}/2`);
  expect(mockPush).toHaveBeenCalledWith('WebPage2', expect.objectContaining({url: `${SITE}/2`}));
});
