import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import * as native from '@/platform/native';
import {ScoreDetailPage} from './ScoreDetailPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a family enlarges the page of a piece that it plays, on a screen that stays on, and gets back', async () => {
  const keepScreenOn = jest.fn();
  jest.spyOn(native, 'nativeModule').mockReturnValue({keepScreenOn} as never);
  serve({'GET /books/51/scores/61': {name: 'Minuet', scoreUris: ['/1.svg', '/2.svg', '/3.svg']}});
  render(<ScoreDetailPage bookId={51} scoreId={61} />, {wrapper: OverlayHost});
  const page = await screen.findByRole('button', {name: 'Minuet 2'});
  fireEvent.focus(page);
  screen.getByText('02');
  screen.getByText('/03');
  fireEvent.click(page);
  expect(keepScreenOn).toHaveBeenLastCalledWith(true);
  const first = screen.getByRole('dialog', {name: 'Minuet'}).querySelector('img');
  expect(first?.src).toMatch(/\/2.svg$/);
  fireEvent.click(screen.getByRole('button', {name: '关闭'}));
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(keepScreenOn).toHaveBeenLastCalledWith(false);
});
