import {useEffect, useEffectEvent, useRef} from 'react';
import {useWindowDimensions} from 'react-native';
import {orientation} from '@/platform/orientation';

export enum DirectionType {
  LANDSCAPE = 0,
  PORTRAIT = 1,
}

export const lockDirection = (direction?: DirectionType) =>
  orientation.lock(direction === DirectionType.LANDSCAPE ? 'landscape' : 'portrait');

/** Hears of each turn of the screen. */
export function useTurn(onTurn: (to: DirectionType) => void) {
  const {width, height} = useWindowDimensions();
  const isWide = width > height;
  const wasWide = useRef(isWide);
  const turned = useEffectEvent(onTurn);
  useEffect(() => {
    if (wasWide.current === isWide) return;
    wasWide.current = isWide;
    turned(isWide ? DirectionType.LANDSCAPE : DirectionType.PORTRAIT);
  }, [isWide]);
}
