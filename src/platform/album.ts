import {Asset} from 'expo-media-library';
import type {Album} from './album.types';

export const album: Album = {savePicture: async uri => void (await Asset.create(uri))};
