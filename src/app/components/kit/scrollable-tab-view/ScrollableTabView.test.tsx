import {act, fireEvent, render, screen} from '@testing-library/react';
import {useEffect} from 'react';
import {Text} from '../text/Text';
import {ScrollableTabView, TabPane} from './ScrollableTabView';

test('a page is built when it or its neighbour is opened, and stays; only the open one can be reached', () => {
  const changes: [number, number][] = [];
  const left: string[] = [];
  const Page = ({name}: {name: string}) => {
    useEffect(() => () => void left.push(name), [name]);
    return <Text>{`page ${name}`}</Text>;
  };
  const names = ['a', 'b', 'c', 'd', 'e'];
  const view = (shown: string[]) => (
    <ScrollableTabView prerenderingSiblingsNumber={1} onChangeTab={(from, to) => changes.push([from, to])}>
      {shown.map(name => (
        <TabPane key={name} tabLabel={`tab ${name}-(3)`}>
          <Page name={name} />
        </TabPane>
      ))}
    </ScrollableTabView>
  );
  const {rerender} = render(view(names));
  const built = () => names.filter(name => screen.queryByText(`page ${name}`));
  const inReach = () => built().filter(name => !screen.getByText(`page ${name}`).closest('[inert]'));
  const tap = (name: string) => fireEvent.click(screen.getByRole('tab', {name: `tab ${name}-(3)`}));

  expect(built()).toEqual(['a', 'b']);
  expect(inReach()).toEqual(['a']);
  tap('e');
  tap('e');
  expect(built()).toEqual(['a', 'b', 'd', 'e']);
  expect(inReach()).toEqual(['e']);
  expect(left).toEqual([]);
  // The open page has gone.
  rerender(view(['a', 'b', 'c']));
  expect(built()).toEqual(['a', 'b', 'c']);
  expect(changes).toEqual([
    [0, 0],
    [0, 4],
    [4, 4],
    [4, 2],
  ]);
});

test('after a film in landscape format, a phone shows the open page again, and not half of two', () => {
  jest.useFakeTimers();
  const turnTo = (width: number, height: number) => {
    Object.assign(window, {visualViewport: {width, height, scale: 1}});
    act(() => void window.dispatchEvent(new Event('resize')));
  };
  render(
    <ScrollableTabView initialPage={2} contentProps={{testID: 'pages'}}>
      {['a', 'b', 'c'].map(name => (
        <TabPane key={name} tabLabel={name} />
      ))}
    </ScrollableTabView>,
  );
  const pages = screen.getByTestId('pages');
  const {scrollLeft} = pages;
  turnTo(812, 375);
  // Less of the pages is outside the wider window, so the phone moves them.
  pages.scrollLeft = scrollLeft / 2;
  turnTo(375, 812);
  act(() => jest.runAllTimers());
  expect([scrollLeft > 0, pages.scrollLeft]).toEqual([true, scrollLeft]);
});
