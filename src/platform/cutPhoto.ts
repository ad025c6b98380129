import type {CutPhoto} from './cutPhoto.types';

export const cutPhoto: CutPhoto = async (_, {view}) => {
  const {captureRef} = await import('react-native-view-shot');
  const file = await captureRef(view, {format: 'jpg', quality: 0.9});
  // iPhones answer a plain path.
  return file.startsWith('/') ? `file://${file}` : file;
};
