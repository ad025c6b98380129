import {act, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {chain} from '@/localization/catalogue';
import {classroomModel} from '@/models/classroom/classroomModel';
import {PictureBookListenPage} from './PictureBookListenPage';
import {storyPlayer} from './storyPlayer';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a story that a child hears pauses when its class begins', async () => {
  signIn();
  const book = {id: 7, name: 'The pond', storyAudio: '/pond.mp3'};
  serve({
    'GET /s/user': {id: 1},
    'GET /s/progress/courses/561': [{lessonId: 5, status: 'done'}],
    'GET /courses/561': {
      id: 561,
      name: 'AA',
      chapters: [{id: 1, name: '1', lessons: [{id: 5, name: '1', books: [book]}]}],
    },
    'GET /s/graphql': {data: {incomingAppointments: []}},
  });
  jest.spyOn(storyPlayer, 'open').mockImplementation(async (_, books) => {
    storyPlayer.store.setState({books, bookId: book.id, isPlaying: true, playsInBackground: true});
  });
  const pause = jest.spyOn(storyPlayer, 'pause').mockReturnValue();
  render(<PictureBookListenPage courseId={561} />, {wrapper: OverlayHost});
  await screen.findByRole('button', {name: chain.iconLabels.pause});
  expect(pause).not.toHaveBeenCalled();
  await act(async () => classroomModel.enter(true));
  expect(pause).toHaveBeenCalledTimes(1);
});
