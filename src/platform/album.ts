import {Asset} from 'expo-media-library';
import type {Album} from './album.types';

export const album: Album = {
  // iPhones name their own files without the scheme.
  savePicture: async uri => void (await Asset.create(uri.startsWith('/') ? `file://${uri}` : uri)),
};
