import {fireEvent, render, screen} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import {VideoPlayer} from '@/app/components/kit/video-player/VideoPlayer';
import type {MaterialActivity} from '@/models/lesson/materialRecords';
import {MaterialButton} from './MaterialButton';

const mockNavigate = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({navigate: mockNavigate})}));

/** The service's ids for a song, a film and the film player in it. */
const [SONG, FILM, PLAYER] = [654, 657, 21];
const film = 'https://files.example.com/film.mp4';
const editors = {metas: [[{pluginId: PLAYER, videoUri: film}, {pluginId: 1}]]};

test.each([
  ['a song of a lesson that is over opens', SONG, false, [1, 0, 0]],
  ['a film of a lesson that is over plays', FILM, false, [0, 1, 0]],
  ['a film of a lesson that isn’t over stays closed, and the child is told why', FILM, true, [0, 0, 1]],
])('%s', (_, id, disabled, outcome) => {
  mockNavigate.mockClear();
  const play = jest.spyOn(VideoPlayer, 'show').mockClear().mockImplementation();
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  const data = {id: 7, template: {id}, editors} as unknown as MaterialActivity;
  render(<MaterialButton data={data} lessonId={5} disabled={disabled} />);
  fireEvent.click(screen.getByRole('button'));
  expect([mockNavigate, play, toast].map(({mock}) => mock.calls.length)).toEqual(outcome);
  if (outcome[1]) expect(play.mock.lastCall![0]).toBe(film);
});
