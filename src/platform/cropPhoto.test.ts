import type {CropPhoto} from './cropPhoto.types';

const mockCapture = jest.fn<Promise<string>, []>();
jest.mock('react-native-view-shot', () => ({captureRef: mockCapture}));
const {cropPhoto} = jest.requireActual<{cropPhoto: CropPhoto}>('./cropPhoto.ts');

test.each([
  ['an iPhone', '/private/var/tmp/cut.jpg', 'file:///var/tmp/cut.jpg'],
  ['an Android phone', 'file:///data/cache/cut.jpg', 'file:///data/cache/cut.jpg'],
])('a photo that a child has cut out on %s can be found', async (_, captured, uri) => {
  mockCapture.mockResolvedValue(captured);
  expect(await cropPhoto({} as never, {} as never)).toBe(uri);
});
