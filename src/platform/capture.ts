import type {RefObject} from 'react';
import type {View} from 'react-native';
import {device} from './device';

/** A picture of a view as it stands: the address of a file, in a browser of the data itself. */
export async function captureView(view: RefObject<View | null>) {
  const {captureRef} = await import('react-native-view-shot');
  return captureRef(view, {format: 'png', result: device.isBrowser ? 'data-uri' : 'tmpfile'});
}
