import type {VideoAhead} from './videoAhead.types';

/** The players that are open. A phone can open only a few at once. */
const mockPlayers = new Set<object>();
let mockReport: (event: {status: string}) => void;
jest.mock('expo-video', () => ({
  createVideoPlayer: () => {
    const player = {
      addListener: (_: string, listener: typeof mockReport) => void (mockReport = listener),
      release: () => void mockPlayers.delete(player),
    };
    mockPlayers.add(player);
    return player;
  },
}));
const {videoAhead} = jest.requireActual<{videoAhead: VideoAhead}>('./videoAhead.ts');

test('however many songs a child skips, a phone has one player open for the next song, until that could play', () => {
  for (const song of ['/1.mp4', '/2.mp4', '/3.mp4']) videoAhead.preload(song);
  mockReport({status: 'loading'});
  expect(mockPlayers.size).toBe(1);
  mockReport({status: 'readyToPlay'});
  expect(mockPlayers.size).toBe(0);
});
