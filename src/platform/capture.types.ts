import type {RefObject} from 'react';
import type {View} from 'react-native';

/**
 * A picture of a view at its full size: the address of a file, in a browser of the data itself. Where the view holds
 * pictures from elsewhere, a `CapturedContext` stands around them.
 */
export type CaptureView = (view: RefObject<View | null>) => Promise<string>;
