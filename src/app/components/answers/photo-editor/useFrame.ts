import {useRef, useState} from 'react';
import {PanResponder, type GestureResponderEvent} from 'react-native';
import {dragFrame, gripAt, type Frame, type Grip} from './framing';

type Options = {
  /** Where touches are heard, in units of the window. */
  area: Frame;
  /** Where the photo lies in it. The frame surrounds all of a new one. */
  photo: Frame;
  isLocked: boolean;
};

/** The frame over a photo, by which a finger chooses what is kept of it. */
export function useFrame({area, photo, isLocked}: Options) {
  const [chosen, setChosen] = useState<{frame: Frame; photo: Frame}>();
  const frame = chosen?.photo === photo ? chosen.frame : photo;

  const drag = (grip: Grip, by: {x: number; y: number}, from = frame) => {
    if (!isLocked) setChosen({frame: dragFrame(from, grip, by, photo), photo});
  };

  const held = useRef<{grip: Grip; frame: Frame}>(undefined);
  const handlers = {
    take: ({nativeEvent: {pageX, pageY}}: GestureResponderEvent) => {
      const grip = isLocked ? undefined : gripAt(frame, {x: pageX - area.left, y: pageY - area.top});
      held.current = grip && {grip, frame};
      return Boolean(grip);
    },
    move: (x: number, y: number) => {
      if (held.current) drag(held.current.grip, {x, y}, held.current.frame);
    },
  };
  const latest = useRef(handlers);
  latest.current = handlers;
  const [{panHandlers}] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: event => latest.current.take(event),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_, {dx, dy}) => latest.current.move(dx, dy),
    }),
  );
  return {frame, drag, panHandlers};
}
