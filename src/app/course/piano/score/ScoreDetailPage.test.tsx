import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {ScoreDetailPage} from './ScoreDetailPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a family enlarges the page of a piece that it plays, and gets back', async () => {
  serve({'GET /books/51/scores/61': {name: 'Minuet', scoreUris: ['/1.svg', '/2.svg', '/3.svg']}});
  render(<ScoreDetailPage bookId={51} scoreId={61} />, {wrapper: OverlayHost});
  fireEvent.click(await screen.findByRole('button', {name: 'Minuet 2'}));
  screen.getByText('/03');
  const first = screen.getByRole('dialog', {name: 'Minuet'}).querySelector('img');
  expect(first?.src).toMatch(/\/2.svg$/);
  fireEvent.click(screen.getByRole('button', {name: '关闭'}));
  expect(screen.queryByRole('dialog')).toBeNull();
});
