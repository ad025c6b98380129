import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {chain} from '@/localization/catalogue';
import {PictureBookCoverPage} from './PictureBookCoverPage';

const mockNavigation = {push: jest.fn(), replace: jest.fn(), setOptions: () => undefined};
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => mockNavigation}));

test.each([
  ['its cover', false, 'push'],
  ['the practice that it belongs to', true, 'replace'],
] as const)('a child comes back from a book to %s', async (_, isTest, way) => {
  serve({'GET /tarvo/books/1': {id: 1, name: 'The boat'}});
  await act(async () => void render(<PictureBookCoverPage id={1} isTest={isTest} />));
  mockNavigation[way].mockClear();
  fireEvent.click(screen.getByRole('button', {name: chain.bookstore.listenBook}));
  expect(mockNavigation[way].mock.calls).toEqual([['PictureBookContentPage', expect.objectContaining({bookId: 1})]]);
});
