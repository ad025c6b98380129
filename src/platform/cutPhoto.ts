import type {CutPhoto} from './cutPhoto.types';

/** Until what has just changed in the box is drawn. */
const DRAWN_MS = 300;

export const cutPhoto: CutPhoto = async (_, {view}) => {
  const {captureRef} = await import('react-native-view-shot');
  await new Promise(resolve => setTimeout(resolve, DRAWN_MS));
  const file = await captureRef(view, {format: 'jpg', quality: 0.9});
  // iPhones answer a plain path, and one by another name than pickers do: uploads know only theirs.
  return file.startsWith('/') ? `file://${file.replace(/^\/private/, '')}` : file;
};
