import type {ReactNode} from 'react';
import {doubleTap} from '@/platform/doubleTap';
import {useScreenFocus} from '../hooks/useScreenFocus';

/**
 * Stands around each page of a navigator, and around what fills a page anew: a double tap that leads there presses nothing
 * on it.
 */
export function NewPage({children}: {children: ReactNode}) {
  useScreenFocus(doubleTap.noteNewPage);
  return children;
}
