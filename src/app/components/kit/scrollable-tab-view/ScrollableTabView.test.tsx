import {fireEvent, render, screen} from '@testing-library/react';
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
