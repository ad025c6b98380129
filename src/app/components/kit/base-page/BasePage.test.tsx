import {NavigationContext, NavigationRouteContext} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {EVENT_PAGE_SCROLL} from '@/constants/events';
import {orientation} from '@/platform/orientation';
import {statusBar} from '@/platform/statusBar';
import {emitEvent} from '@/utils/events';
import {CloseButton} from '../close-button/CloseButton';
import {pageWaits} from '../loading/Loading';
import {NavBar} from '../nav-bar/NavBar';
import {Text} from '../text/Text';
import {BasePage} from './BasePage';

const nothing = () => undefined;

test.each([
  ['the error before all else', {showNetError: true, showEmpty: true, showContent: true}, 'offline'],
  ['the empty page before the content', {showEmpty: true, showContent: true}, 'empty'],
  ['no empty page while it loads', {showEmpty: true, showLoading: true}, ''],
  ['the content, also under a loading layer', {showContent: true, showLoading: true}, 'content'],
])('a page shows %s', (_, flags, shown) => {
  render(
    <BasePage
      {...flags}
      navBarProps={{onLeftPress: nothing}}
      emptyPageProps={{emptyTitle: 'empty'}}
      netErrorProps={{title: 'offline'}}>
      <Text>content</Text>
    </BasePage>,
  );
  const texts = ['offline', 'empty', 'content'].filter(text => screen.queryByText(text));
  expect(texts.join()).toBe(shown);
  expect(screen.getByRole('button', {name: '返回'})).toBeTruthy();
});

test.each([
  ['loads', {showLoading: true}],
  ['fails', {showNetError: true}],
  ['waits', {showContent: true}],
])('a page without a bar can be left while it %s', (what, flags) => {
  const route = {key: 'book', name: 'Book'};
  const page = {
    dispatch: jest.fn(),
    getState: () => ({key: 'pages', routes: [route]}),
    isFocused: () => true,
    addListener: () => nothing,
  };
  if (what === 'waits') pageWaits.setState({waits: [{routeKey: route.key}]});
  render(
    <NavigationContext value={page as never}>
      <NavigationRouteContext value={route}>
        <BasePage {...flags} hideNavBar closeButton={<CloseButton />}>
          <Text>content</Text>
        </BasePage>
      </NavigationRouteContext>
    </NavigationContext>,
  );
  const button = screen.getByRole('button', {name: '关闭'});
  expect(button.closest('[inert]')).toBeNull();
  fireEvent.click(button);
  expect(page.dispatch).toHaveBeenCalledTimes(1);
  pageWaits.setState({waits: []});
});

test('a clear bar turns white when its own page has scrolled beyond 20, and clear again on the way back', async () => {
  jest.useFakeTimers();
  const turned: boolean[] = [];
  render(<NavBar onLeftPress={nothing} fixedData={{pageName: 'Home', onChange: isSolid => turned.push(isSolid)}} />);
  const scroll = async (offset: number, name = 'Home') => {
    act(() => emitEvent(EVENT_PAGE_SCROLL, {name, offset}));
    await act(() => jest.advanceTimersByTimeAsync(400));
    const canBeLeft = screen.queryByRole('button', {name: '返回'}) !== null;
    return `${turned.splice(0).join()} ${canBeLeft}`;
  };
  const steps = [await scroll(100, 'Other'), await scroll(20), await scroll(25), await scroll(20), await scroll(15)];
  expect(steps).toEqual([' false', ' false', 'true true', ' true', 'false false']);
  jest.useRealTimers();
});

test.each([
  ['upright', undefined, 'portrait', false],
  ['sideways', 'landscape' as const, 'landscape', true],
])('a page that is held %s turns the phone', (_, direction, held, isBarHidden) => {
  const lock = jest.spyOn(orientation, 'lock').mockImplementation();
  const setHidden = jest.spyOn(statusBar, 'setHidden').mockImplementation();
  render(<BasePage hideNavBar direction={direction} />);
  expect([lock.mock.lastCall, setHidden.mock.lastCall]).toEqual([[held], [isBarHidden]]);
});
