import {device} from '@/platform/device';
import {pageWaits} from '../../kit/loading/Loading';
import {smallerVideo} from './smallerVideo';

const mockCompress = jest.fn();
jest.mock('@/platform/native', () => ({
  nativeModule: () => ({getWriteAblePath: async () => '/data', processVideo: mockCompress}),
}));

test.each([
  ['a smaller copy', true, /\/data\/.+mp4$/],
  ['the video itself when there is no room for a copy', false, /film\.mp4$/],
])('an Android phone hands in %s, and the page is free again', async (_, hasCopy, uri) => {
  Object.assign(device, {isBrowser: false});
  mockCompress.mockResolvedValue(hasCopy);
  const sent = smallerVideo({uri: 'content://film.mp4', path: '/camera/film.mp4'} as never);
  expect(pageWaits.getState().waits).toHaveLength(1);
  expect(await sent).toMatchObject({uri: expect.stringMatching(uri)});
  expect(pageWaits.getState().waits).toEqual([]);
});
