import type {Album} from './album.types';

const mockPhotos: string[] = [];
jest.mock('expo-media-library', () => ({
  Asset: {
    create: async (address: string) => {
      if (!/^file:\/\/\/\w/.test(address)) throw new Error('There is no such file');
      mockPhotos.push(address);
    },
  },
}));
const {album} = jest.requireActual<{album: Album}>('./album.ts');

test('a picture that an iPhone or an Android phone has drawn can be saved among its photos', async () => {
  await album.savePicture('/private/var/tmp/code.png');
  await album.savePicture('file:///data/cache/code.png');
  expect(mockPhotos).toEqual(['file:///private/var/tmp/code.png', 'file:///data/cache/code.png']);
});
