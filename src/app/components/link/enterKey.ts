import type {KeyboardEvent} from 'react';
import {device} from '@/platform/device';

/** A browser answers Enter for links that have an address. Ours have none, so they take the key themselves. */
export const enterKey = device.isBrowser && {
  onKeyDownCapture: ({key, repeat, currentTarget}: KeyboardEvent<HTMLElement>) => {
    if (key === 'Enter' && !repeat) currentTarget.click();
  },
};
