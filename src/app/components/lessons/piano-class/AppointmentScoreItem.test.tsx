import {fireEvent, render, screen} from '@testing-library/react';
import * as navigation from '@/app/navigation/navigate';
import {AppointmentScoreItem} from './AppointmentScoreItem';

/** The service's numbers for a piece of its library, and for a score that the family has uploaded. */
const [LIBRARY, OWN] = [0, 1];

test.each([
  ['a piece of the library', {scoreType: LIBRARY, bookId: 3}, 'ScoreDetailPage', {scoreId: 5, bookId: 3}],
  ['a score of the family’s own', {scoreType: OWN}, 'UploadScorePage', {scoreId: 5}],
])('%s opens from its class', (_, score, page, params) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockReset().mockResolvedValue();
  render(<AppointmentScoreItem score={{id: 9, scoreId: 5, scoreName: '小步舞曲', ...score} as never} />);
  fireEvent.click(screen.getByText('小步舞曲'));
  expect(navigate.mock.calls).toEqual([[page, expect.objectContaining(params)]]);
});
