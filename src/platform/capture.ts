import type {CaptureView} from './capture.types';

export const captureView: CaptureView = async view => {
  const {captureRef} = await import('react-native-view-shot');
  return captureRef(view, {format: 'png'});
};
