import {fireEvent, render, screen} from '@testing-library/react';
import {UnitTabBar} from './UnitTabBar';

test('a family sees the number of the unit whose lessons are shown, and can choose another', () => {
  const choose = jest.fn();
  const tabs = [0, 1, 2].map(index => ({title: '单元', index}));
  render(<UnitTabBar tabs={tabs} currentIndex={1} onIndexChange={choose} />);
  expect(screen.getAllByRole('tab').map(({textContent}) => textContent)).toEqual(['单元1', '2', '3']);
  expect(screen.getByRole('tab', {selected: true}).textContent).toBe('2');
  fireEvent.click(screen.getByText('3'));
  expect(choose.mock.calls).toEqual([[2]]);
});
