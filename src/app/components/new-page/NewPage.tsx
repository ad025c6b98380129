import type {ReactNode} from 'react';
import {doubleTap} from '@/platform/doubleTap';
import {useScreenFocus} from '../hooks/useScreenFocus';

/** Stands around each page of a navigator: a double tap that leads to the page presses nothing on it. */
export function NewPage({children}: {children: ReactNode}) {
  useScreenFocus(doubleTap.noteNewPage);
  return children;
}
