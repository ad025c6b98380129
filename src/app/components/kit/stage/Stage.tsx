import {createContext, useContext, useRef, type ReactNode} from 'react';
import {useWindowDimensions, View, type GestureResponderEvent} from 'react-native';
import {SafeAreaInsetsContext, useSafeAreaInsets} from 'react-native-safe-area-context';
import {createStyle} from '../style/createStyle';

const TurnedContext = createContext(false);

/**
 * What a page held sideways is drawn on. A browser can't turn the phone: in an upright window the stage itself lies
 * sideways, so that the page is as large as it would be. Whatever stands on it asks `useStageSize` for the room it has.
 */
export function Stage({children}: {children: ReactNode}) {
  const {width, height} = useWindowDimensions();
  const {top, right, bottom, left} = useSafeAreaInsets();
  const isTurned = height > width;
  // Turned about its upper left corner, it lies on whole pixels: about its middle it might leave a dark line at the edge.
  const place = isTurned ? {left: width, width: height, height: width} : {left: 0, width, height};
  return (
    <View style={styles.ground}>
      <TurnedContext value={isTurned}>
        <SafeAreaInsetsContext.Provider
          value={isTurned ? {left: top, top: right, right: bottom, bottom: left} : {top, right, bottom, left}}>
          <View style={[styles.stage, place, isTurned && styles.turned]}>{children}</View>
        </SafeAreaInsetsContext.Provider>
      </TurnedContext>
    </View>
  );
}

export function useStageSize() {
  const {width, height} = useWindowDimensions();
  return {width: Math.max(width, height), height: Math.min(width, height)};
}

export type Finger = Pick<GestureResponderEvent['nativeEvent'], 'pageX' | 'pageY'>;

/** Where a finger is, as whoever looks at the page sees it: on a turned stage, right is down the window. */
export function useStagePoint() {
  const isTurned = useContext(TurnedContext);
  const {width} = useWindowDimensions();
  return ({pageX, pageY}: Finger) => (isTurned ? {x: pageY, y: width - pageX} : {x: pageX, y: pageY});
}

/** How far to the right that is. */
export function useAlong() {
  const toStage = useStagePoint();
  return (finger: Finger) => toStage(finger).x;
}

/** A finger that has gone less far turns no page. */
const SWIPE = 40;

/**
 * For a list of pages on a stage: browsers don't scroll what is turned, so it goes on by a whole page when the finger
 * lets go. `onSwipe` gets 1 for the next page, -1 for the one before.
 */
export function useTurnedSwipe(onSwipe: (step: 1 | -1) => void) {
  const isTurned = useContext(TurnedContext);
  const start = useRef(0);
  if (!isTurned) return {};
  return {
    onTouchStart: ({nativeEvent}: GestureResponderEvent) => {
      start.current = nativeEvent.changedTouches[0].pageY;
    },
    onTouchEnd: ({nativeEvent}: GestureResponderEvent) => {
      const distance = nativeEvent.changedTouches[0].pageY - start.current;
      if (Math.abs(distance) > SWIPE) onSwipe(distance < 0 ? 1 : -1);
    },
  };
}

const styles = createStyle({
  ground: {flex: 1, overflow: 'hidden', backgroundColor: 'black'},
  stage: {position: 'absolute', top: 0},
  turned: {transformOrigin: 'left top', transform: [{rotate: '90deg'}]},
});
