import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {PianoScoreSheet} from './PianoScoreSheet';

test.each([
  ['adds another score to a piano class', 4, true],
  ['reads that a piano class has all the scores that fit', 5, false],
])('a parent %s', async (_, count, canAdd) => {
  jest.useFakeTimers();
  const navigate = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  const books = Array.from({length: count}, (__, id) => ({id, appointmentId: 3, scoreName: `Waltz ${id}`}));
  serve({
    'GET /s/graphql': {
      data: {
        incomingAppointments: [
          {id: 2, books: []},
          {id: 3, books},
        ],
      },
    },
  });
  await appointmentModel.getAppointment();
  const onClose = jest.fn();
  render(<PianoScoreSheet appointmentId={3} onClose={onClose} />);
  screen.getByText(`Waltz ${count - 1}`);
  fireEvent.click(screen.getByRole('button', {name: '继续添加'}));
  await act(async () => jest.advanceTimersByTimeAsync(1000));
  expect(navigate.mock.calls).toEqual(canAdd ? [['AddScorePage', {appointmentId: 3}]] : []);
  expect(onClose).toHaveBeenCalledTimes(Number(canAdd));
  jest.useRealTimers();
});
