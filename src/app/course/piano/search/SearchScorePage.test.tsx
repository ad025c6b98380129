import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {SearchScorePage} from './SearchScorePage';

const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockGoBack})}));

test('a family searches for a piece, forgets the word, and gets back', async () => {
  serve({'GET /piano/search': [], 'GET /books/scores': []});
  const page = <SearchScorePage />;
  const {unmount} = render(page);
  const field = screen.getByRole('textbox');
  fireEvent.change(field, {target: {value: 'Minuet'}});
  fireEvent.keyDown(field, {key: 'Enter'});
  await screen.findByText(/^没结果/);
  fireEvent.click(screen.getByRole('button', {name: '清除'}));
  screen.getByText('Minuet');
  fireEvent.click(screen.getByRole('button', {name: '删除历史搜索'}));
  expect(screen.queryByText('Minuet')).toBeNull();
  unmount();
  render(page);
  expect(screen.queryByText('Minuet')).toBeNull();
  fireEvent.click(screen.getByText('取消'));
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});
