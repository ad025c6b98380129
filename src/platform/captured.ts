import {createContext} from 'react';

/** Whether `captureView` will copy what is drawn inside, so that its pictures must be where it can read them. */
export const CapturedContext = createContext(false);
