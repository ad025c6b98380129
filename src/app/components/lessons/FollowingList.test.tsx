import {fireEvent, render, screen} from '@testing-library/react';
import {FlatList} from 'react-native';
import {FollowingList} from './FollowingList';

const LESSONS = ['1a', '1b', '2a', '2b', '3a'];
const HEIGHT = 100;

test('a press on a unit leads to its first lesson', () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation();
  render(
    <FollowingList
      rows={LESSONS}
      rowKey={lesson => lesson}
      heightOf={() => HEIGHT}
      unitOf={lesson => Number(lesson[0]) - 1}
      startAt={4}
      renderRow={lesson => <button>{lesson}</button>}
      renderRail={(unit, choose) => <button onClick={() => choose(1)}>{`Unit ${unit + 1}`}</button>}
    />,
  );
  scroll.mockClear();
  const unit = screen.getByText('Unit 3');
  fireEvent.click(unit);
  expect(scroll.mock.calls).toEqual([[expect.objectContaining({offset: LESSONS.indexOf('2a') * HEIGHT})]]);
  screen.getByText('Unit 2');
  expect(document.activeElement).toBe(document.body);
  // With keys, the other units and the lessons above would come first.
  unit.focus();
  fireEvent.click(unit);
  expect(document.activeElement).toBe(screen.getByText('2a'));
});
