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
      renderRow={lesson => <p>{lesson}</p>}
      renderRail={(unit, choose) => <button onClick={() => choose(1)}>{`Unit ${unit + 1}`}</button>}
    />,
  );
  scroll.mockClear();
  fireEvent.click(screen.getByText('Unit 3'));
  expect(scroll.mock.calls).toEqual([[expect.objectContaining({offset: LESSONS.indexOf('2a') * HEIGHT})]]);
  screen.getByText('Unit 2');
});
