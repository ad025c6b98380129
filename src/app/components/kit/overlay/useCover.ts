import {createContext, useContext, useEffect, type RefObject} from 'react';
import type {View} from 'react-native';
import {cover} from '@/platform/cover';

/** The layer above the screens that an overlay stands in. It covers the screens and the layers below it. */
export type Layer = {view: RefObject<View | null>; setCovering: (isCovering: boolean) => void};

/**
 * For the parent of a cover and what it covers. Phones leave out views that draw nothing, and move all that is in them
 * when such a view is covered after all: a field would lose the keyboard, a video its picture.
 */
export const coverable = {collapsable: false, collapsableChildren: false};

export const LayerContext = createContext<Layer | undefined>(undefined);

/**
 * Takes what lies below a view out of reach, also of keys and screen readers: its neighbours in the same parent, or
 * everything when the view fills a layer above the screens. `isPart` keeps to the neighbours also there.
 */
export function useCover(view: RefObject<View | null>, {takesFocus = false, isActive = true, isPart = false} = {}) {
  const ownLayer = useContext(LayerContext);
  const layer = isPart ? undefined : ownLayer;
  useEffect(() => {
    if (!isActive || !view.current) return undefined;
    const uncover = cover(view.current, {layer: layer?.view.current, takesFocus});
    layer?.setCovering(true);
    return () => {
      layer?.setCovering(false);
      uncover();
    };
  }, [view, layer, takesFocus, isActive]);
}
