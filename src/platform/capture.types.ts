import type {RefObject} from 'react';
import type {View} from 'react-native';

/** A picture of a view at its full size: the address of a file, in a browser of the data itself. */
export type CaptureView = (view: RefObject<View | null>) => Promise<string>;
