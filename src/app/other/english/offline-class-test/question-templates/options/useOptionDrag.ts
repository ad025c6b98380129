import {useRef, useState, type RefObject} from 'react';
import {Animated, PanResponder, type View} from 'react-native';
import {nativeDriver} from '@/app/components/kit/overlay/useEntrance';
import {useStagePoint, type Finger} from '@/app/components/kit/stage/Stage';
import type {Area, Point} from '@/models/test/testRecords';
import {useHeldTouch} from '@/platform/heldTouch';
import {usePlaceOnPage} from '../frame/pagePlaces';

/** A finger that has gone no further presses. */
const SLOP = 2;
const RETURN_MS = 200;

type Options = {
  option: RefObject<View | null>;
  disabled: boolean;
  onTouch?: () => void;
  /** Gets the place that the option was dragged to, and answers whether it stays there. */
  onDrop?: (place: Area) => boolean;
  /** It was in the wrong place, and is back. */
  onReturn: () => void;
};

/** Lets an option follow the finger. Without `onDrop` it stays where it is. */
export function useOptionDrag({option, disabled, onTouch, onDrop, onReturn}: Options) {
  const placeOnPage = usePlaceOnPage();
  const toStage = useStagePoint();
  const [isDragging, setDragging] = useState(false);
  const [offset] = useState(() => new Animated.ValueXY());
  const start = useRef<{finger: Point; place?: Area}>({finger: {x: 0, y: 0}});
  useHeldTouch(option, isDragging);

  const distance = (finger: Finger): Point => {
    const {x, y} = toStage(finger);
    return {x: x - start.current.finger.x, y: y - start.current.finger.y};
  };
  const giveBack = (onBack?: () => void) =>
    Animated.timing(offset, {toValue: {x: 0, y: 0}, duration: RETURN_MS, ...nativeDriver}).start(() => {
      setDragging(false);
      onBack?.();
    });
  const acts = {
    touch: (finger: Finger) => {
      if (disabled || !onDrop) return;
      const touched: typeof start.current = {finger: toStage(finger)};
      start.current = touched;
      void placeOnPage(option.current).then(place => (touched.place = place));
      onTouch?.();
    },
    isDrag: (finger: Finger) => {
      const {x, y} = distance(finger);
      return !disabled && onDrop !== undefined && Math.max(Math.abs(x), Math.abs(y)) > SLOP;
    },
    begin: () => setDragging(true),
    move: (finger: Finger) => offset.setValue(distance(finger)),
    release: (finger: Finger) => {
      const {place} = start.current;
      const {x, y} = distance(finger);
      if (disabled || !place) giveBack();
      else if (onDrop?.({...place, x: place.x + x, y: place.y + y})) setDragging(false);
      else giveBack(onReturn);
    },
    giveBack: () => void giveBack(),
  };
  const latest = useRef(acts);
  latest.current = acts;
  const [{panHandlers}] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponderCapture: ({nativeEvent}) => {
        if (nativeEvent.touches.length < 2) latest.current.touch(nativeEvent);
        return false;
      },
      onMoveShouldSetPanResponderCapture: ({nativeEvent}) => latest.current.isDrag(nativeEvent),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => latest.current.begin(),
      onPanResponderMove: ({nativeEvent}) => latest.current.move(nativeEvent),
      onPanResponderRelease: ({nativeEvent}) => latest.current.release(nativeEvent),
      onPanResponderTerminate: () => latest.current.giveBack(),
    }),
  );
  return {isDragging, offset, panHandlers};
}
