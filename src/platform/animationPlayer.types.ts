import type {Ref} from 'react';
import type {ImageSourcePropType, StyleProp, ViewStyle} from 'react-native';

/** A vector animation in the Lottie format. */
export type AnimationData = {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w?: number;
  h?: number;
  assets?: readonly object[];
  layers: readonly object[];
};

/** What is called on a shown animation. Calls made before it is there are made good. */
export type AnimationControls = {
  /** Plays from the beginning, or from one frame to another. */
  play: (fromFrame?: number, toFrame?: number) => void;
  pause: () => void;
  /** Back to the first frame, and still. */
  reset: () => void;
};

export type AnimationOptions = {
  autoPlay?: boolean;
  loop?: boolean;
  /** 1 is the speed it was drawn for. */
  speed?: number;
  onAnimationFinish?: (isCancelled: boolean) => void;
  /** The first frame as a drawing, which stands there until a browser has fetched its player. Phones have theirs. */
  still?: ImageSourcePropType;
};

export type AnimationPlayerProps = AnimationOptions & {
  source: AnimationData;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<AnimationControls>;
};
