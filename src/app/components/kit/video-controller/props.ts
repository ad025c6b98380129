import type {ReactElement, ReactNode, RefObject} from 'react';
import type {Animated, StyleProp, ViewStyle} from 'react-native';
import type {VideoControls, VideoProgress, VideoSurfaceProps} from '@/platform/videoSurface.types';
import type {DirectionType} from './direction';
import type {ProgressBarProps} from './DraggableProgressBar';

export type VideoControllerProps = {
  uri: string;
  /** Address of the cover. Without it the storage service is asked for an early picture of the video. */
  thumb?: string;
  /** A tap shows the controls, which hold a pause button and the speed. Without it a tap pauses. */
  basicMode?: boolean;
  /** The screen does not follow the phone, and the back button closes. */
  lock?: boolean;
  defaultDirection?: DirectionType;
  /**
   * Whenever it changes, the video pauses or plays accordingly. A hand, a new address and a browser that plays nothing
   * before a touch change the pause as well: whoever decides by what it is now keeps what `onPauseChange` reports.
   */
  forcePause?: boolean;
  /** Hears of every change of the pause. Below another page the video only holds, and goes on by itself. */
  onPauseChange?: (isPaused: boolean) => void;
  defaultReplay?: boolean;
  forceResizeMode?: VideoSurfaceProps['resizeMode'];
  /** Called once for each load, when the video has passed `businessTriggerTime` seconds. */
  businessTriggerEvent?: () => void;
  businessTriggerTime?: number;
  /** Touches reach what lies below. */
  disableTouch?: boolean;
  onLoaded?: (isLoaded: boolean) => void;
  onLoadSuccess?: (event: {duration: number}) => void;
  onProgress?: (event: VideoProgress) => void;
  onEnded?: (duration: number) => void;
  /** True when the controller turns the screen upright. */
  onDirectionChange?: (isPortrait: boolean) => void;
  /** The parent gives up on the video in one of the dialogs, which may have told that it can't be played. */
  onRequestBack?: (hasFailed: boolean) => void;
  onClose?: () => void;
  onDragStateChange?: (isDragging: boolean) => void;
  renderTopArea?: () => ReactElement | null;
  renderBottomArea?: () => ReactElement | null;
  progressStyle?: Partial<ProgressBarProps>;
  /** Of the shaded areas at top and bottom, in units of the screen. */
  maskHeight?: number;
  refs?: {video?: RefObject<VideoControls | null>};
  /** Moves picture, signs and seek bar down, in units of the screen, and leaves `children` where they are. */
  shift?: Animated.AnimatedInterpolation<number>;
  style?: StyleProp<ViewStyle>;
  /** Lies over the picture and below the seek bar. */
  children?: ReactNode;
};
