import dayjs from 'dayjs';
import {LinearGradient} from 'expo-linear-gradient';
import {useEffect, useEffectEvent, useRef, useState, type ReactElement, type ReactNode, type RefObject} from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {STORAGE_CHECK_WIFI} from '@/constants/storageKeys';
import {useText} from '@/localization/catalogue';
import {network} from '@/platform/network';
import {orientation} from '@/platform/orientation';
import type {VideoControls, VideoProgress, VideoSurfaceProps} from '@/platform/videoSurface.types';
import {deviceMs} from '@/utils/clock';
import {getTimeStamp} from '@/utils/dates';
import {log} from '@/utils/log';
import {storage} from '@/utils/storage';
import {Alert, type AlertButton} from '../alert/Alert';
import {useBackHandler} from '../hooks/useBackHandler';
import {useTurn} from '../hooks/useTurn';
import type {OverlayHandle} from '../overlay/showOverlay';
import {mountOverlay, type Overlay} from '../overlay/overlays';
import {nativeDriver} from '../overlay/useEntrance';
import {createStyle, toSceneScale} from '../style/createStyle';
import {Text} from '../text/Text';
import {autoFont} from '../theme/fonts';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';
import {DirectionType, lockDirection} from './direction';
import {DraggableProgressBar, type ProgressBarProps} from './DraggableProgressBar';
import {RateMenu, VIDEO_RATES} from './RateMenu';
import {coverOf, retryAddress} from './videoAddress';
import {BufferingIndicator, PauseIndicator, VideoCover} from './VideoSigns';
import {VideoView} from './VideoView';

export type VideoControllerProps = {
  uri: string;
  /** Address of the cover. Without it the storage service is asked for an early picture of the video. */
  thumb?: string;
  /** A tap shows the controls, which hold a pause button and the speed. Without it a tap pauses. */
  basicMode?: boolean;
  /** The screen does not follow the phone, and the back button closes. */
  lock?: boolean;
  defaultDirection?: DirectionType;
  defaultPause?: boolean;
  /** Whenever it changes, the video pauses or plays accordingly. */
  forcePause?: boolean;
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
  /** The parent gives up on the video in one of the dialogs. */
  onRequestBack?: () => void;
  onClose?: () => void;
  onDragStateChange?: (isDragging: boolean) => void;
  renderTopArea?: () => ReactElement | null;
  renderBottomArea?: () => ReactElement | null;
  progressStyle?: Partial<ProgressBarProps>;
  /** Of the shaded areas at top and bottom, in units of the screen. */
  maskHeight?: number;
  refs?: {
    basic?: RefObject<View | null>;
    video?: RefObject<VideoControls | null>;
    cover?: RefObject<View | null>;
  };
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const HIDE_AFTER_MS = 3000;
/** Further than this a finger scrolls, and does not tap. */
const TAP_REACH = 10;
/** Stands for the length until it is known, since the bar divides by it. */
const NO_LENGTH = 0.01;

/** A video with its controls, filling its parent. */
export function VideoController({
  uri,
  thumb,
  basicMode = false,
  lock = false,
  defaultDirection = DirectionType.PORTRAIT,
  defaultPause = false,
  forcePause = false,
  defaultReplay = false,
  forceResizeMode = 'contain',
  businessTriggerTime = 0,
  businessTriggerEvent,
  disableTouch = false,
  onLoaded,
  onLoadSuccess,
  onProgress,
  onEnded,
  onDirectionChange,
  onRequestBack,
  onClose,
  onDragStateChange,
  renderTopArea,
  renderBottomArea,
  progressStyle,
  maskHeight,
  refs,
  style,
  children,
}: VideoControllerProps) {
  const text = useText();
  const insets = useSafeAreaInsets();
  const [address, setAddress] = useState(uri);
  const [isPaused, setPaused] = useState(defaultPause);
  const [isEnded, setEnded] = useState(false);
  const [isBuffering, setBuffering] = useState(true);
  const [isCovered, setCovered] = useState(true);
  const [rate, setRate] = useState(1);

  const total = useRef(NO_LENGTH);
  const played = useRef(0);
  const cached = useRef(0);
  const isTriggered = useRef(false);
  const ownVideo = useRef<VideoControls>(null);
  const video = refs?.video ?? ownVideo;

  const [direction, turn] = useDirection({lock, basicMode, defaultDirection, onDirectionChange});
  const isLandscape = direction === DirectionType.LANDSCAPE;
  const controls = useControls();
  const {ask, isAsking} = useQuestions();

  const seekTo = (fraction: number) => {
    video.current?.seek(Math.floor(total.current * fraction));
    played.current = total.current * fraction;
    setPaused(false);
  };
  const restart = () => {
    seekTo(0);
    setEnded(false);
    if (isLandscape) controls.show(false);
  };
  const hasFailed = useRef(false);
  /** Where a video that is loaded afresh goes on. */
  const continueAt = useRef(0);
  const loadAgain = () => {
    hasFailed.current = false;
    continueAt.current = played.current;
    setPaused(false);
    setBuffering(true);
    setAddress(retryAddress(address, uri, deviceMs()));
  };
  /** A video that has failed, perhaps without a network, only plays when it is loaded afresh. */
  const resume = () => (hasFailed.current ? loadAgain() : setPaused(false));
  const togglePause = () => {
    if (basicMode && isEnded) restart();
    else if (isPaused) resume();
    else setPaused(true);
  };

  const load = (event: {duration: number}) => {
    total.current = event.duration;
    isTriggered.current = false;
    hasFailed.current = false;
    setEnded(false);
    setBuffering(false);
    if (continueAt.current) video.current?.seek(continueAt.current);
    continueAt.current = 0;
    onLoadSuccess?.(event);
    onLoaded?.(true);
  };
  const progress = (event: VideoProgress) => {
    played.current = event.currentTime;
    cached.current = event.playableDuration;
    setEnded(false);
    if (event.currentTime > 0.2) setCovered(false);
    if (!isTriggered.current && event.currentTime > businessTriggerTime) {
      isTriggered.current = true;
      businessTriggerEvent?.();
    }
    onProgress?.(event);
  };
  const end = () => {
    if (defaultReplay) return;
    isTriggered.current = true;
    played.current = total.current;
    setEnded(true);
    setBuffering(false);
    controls.keep();
    if (isLandscape) controls.show(true);
    onEnded?.(total.current);
  };
  const fail = async ({error}: {error?: {message: string}}) => {
    log('video error=', error);
    if (!error) return;
    hasFailed.current = true;
    if (isAsking() || !(await network.state()).isConnected) return;
    isTriggered.current = true;
    const giveUp = () => {
      setPaused(true);
      onRequestBack?.();
    };
    ask(text.video.playFail, [
      {text: text.common.cancel, onPress: giveUp},
      {text: text.video.playAgain, onPress: loadAgain},
    ]);
  };

  const reconnect = useEffectEvent((isConnected: boolean) => {
    if (isConnected && hasFailed.current && !isPaused && !isAsking()) loadAgain();
  });
  useEffect(() => network.onChange(({isConnected}) => reconnect(isConnected)), []);

  useEffect(() => setPaused(forcePause), [forcePause]);

  // Upright, the controls stay unless a tap can bring them back.
  const hideLater = useEffectEvent(() => {
    if (basicMode || isLandscape) controls.hideSoon();
  });
  const isFirstAddress = useRef(true);
  useEffect(() => {
    if (isFirstAddress.current) {
      isFirstAddress.current = false;
      return;
    }
    total.current = NO_LENGTH;
    played.current = 0;
    cached.current = 0;
    hasFailed.current = false;
    continueAt.current = 0;
    setBuffering(true);
    setEnded(false);
    setPaused(false);
    setCovered(true);
    setAddress(uri);
    hideLater();
  }, [uri]);

  useEffect(() => {
    if (isPaused) controls.keep();
    if (basicMode) return;
    if (isLandscape) controls.show(isPaused);
    else controls.showAtOnce();
  }, [basicMode, isPaused, isLandscape, controls]);

  // Playing over the mobile network costs money, so a parent is asked once a day.
  const checkNetwork = useEffectEvent(async (isGone: () => boolean) => {
    const agreedAt = storage.load(STORAGE_CHECK_WIFI);
    const isDue = agreedAt === undefined || !dayjs.unix(agreedAt).isSame(dayjs(), 'day');
    const {isConnected, isWifi} = await network.state();
    if (isGone()) return;
    if (!isConnected) {
      ask(text.video.checkNetwork, [{text: text.common.confirm, onPress: onRequestBack}]);
    } else if (isDue && !isWifi) {
      setPaused(true);
      const agree = () => {
        storage.save(STORAGE_CHECK_WIFI, getTimeStamp(), null);
        resume();
      };
      ask(text.video.noWiFi, [
        {text: text.common.cancel, onPress: onRequestBack},
        {text: text.common.confirm, onPress: agree},
      ]);
    }
  });
  useEffect(() => {
    let isGone = false;
    checkNetwork(() => isGone);
    return () => {
      isGone = true;
    };
  }, []);

  useBackHandler(() => {
    if (lock) {
      if (onClose) onClose();
      else togglePause();
      return true;
    }
    if (!isLandscape) return false;
    turn(DirectionType.PORTRAIT);
    return true;
  });

  const tapStart = useRef({x: 0, y: 0});
  const tap = ({nativeEvent: {pageX, pageY}}: GestureResponderEvent) => {
    if (Math.hypot(pageX - tapStart.current.x, pageY - tapStart.current.y) > TAP_REACH) return;
    if (!basicMode) {
      if (isEnded) restart();
      else togglePause();
    } else if (controls.toggle()) {
      controls.hideSoon();
    }
  };

  const menu = useRef<Overlay>(undefined);
  useEffect(() => () => menu.current?.destroy(), []);
  const openRates = () => {
    controls.show(false);
    menu.current?.destroy();
    const overlay = mountOverlay(<RateMenu rate={rate} onSelect={setRate} onClose={() => overlay.destroy()} />);
    menu.current = overlay;
  };
  const rateButton = basicMode && (
    <TouchableOpacity style={styles.rate} onPress={openRates}>
      <Text style={[styles.rateText, autoFont(true)]}>
        {rate === 1 ? text.video.rate : VIDEO_RATES.find(({value}) => value === rate)?.title}
      </Text>
    </TouchableOpacity>
  );

  const side = isLandscape ? LANDSCAPE : PORTRAIT;
  const slide = (height: number) => ({
    transform: [{translateY: controls.visibility.interpolate({inputRange: [0, 1], outputRange: [height, 0]})}],
  });
  const topHeight = maskHeight ?? side.topHeight;
  const bottomHeight = maskHeight ?? side.bottomHeight;

  return (
    <View ref={refs?.basic} style={[styles.controller, style]}>
      <VideoView
        uri={address}
        pause={isPaused}
        rate={rate}
        repeat={defaultReplay}
        resizeMode={forceResizeMode}
        style={StyleSheet.absoluteFill}
        playerRef={video}
        onLoadEvent={load}
        onProgressEvent={progress}
        onBufferEvent={event => setBuffering(event.isBuffering)}
        onEndEvent={end}
        onErrorEvent={fail}
        onRefusedEvent={() => setPaused(true)}
      />
      <VideoCover show={isCovered} thumb={thumb ?? coverOf(uri)} />
      <PauseIndicator pause={!basicMode && (isPaused || isEnded)} />
      <BufferingIndicator loading={isBuffering && !isPaused} />
      <Pressable
        style={[styles.tapArea, {marginTop: insets.top}]}
        pointerEvents={disableTouch ? 'none' : 'auto'}
        accessible={false}
        focusable={false}
        onPressIn={({nativeEvent: {pageX, pageY}}) => {
          tapStart.current = {x: pageX, y: pageY};
        }}
        onPress={tap}
      />
      <Animated.View style={[styles.top, {height: topHeight}, slide(-topHeight)]} pointerEvents="box-none">
        {!basicMode && <LinearGradient colors={side.topShade} style={StyleSheet.absoluteFill} pointerEvents="none" />}
        {renderTopArea?.()}
      </Animated.View>
      <Animated.View style={[styles.bottom, {height: bottomHeight}, slide(bottomHeight)]} pointerEvents="box-none">
        <LinearGradient colors={side.bottomShade} style={StyleSheet.absoluteFill} pointerEvents="none" />
        {renderBottomArea?.()}
      </Animated.View>
      {children}
      <View ref={refs?.cover} style={styles.bottom} pointerEvents="box-none">
        <DraggableProgressBar
          {...side.bar}
          {...(basicMode && BASIC_BAR)}
          {...progressStyle}
          style={[basicMode ? styles.basicBar : side.barStyle, progressStyle?.style]}
          animationStyle={isLandscape || basicMode ? slide(toSceneScale(188)) : undefined}
          playedDuration={played}
          cacheDuration={cached}
          totalDuration={total}
          stop={isPaused}
          isPlayEnd={isEnded}
          basicMode={basicMode}
          draggable={basicMode || !isLandscape || isPaused}
          button={progressStyle?.button ?? (rateButton || null)}
          onPause={togglePause}
          onDragEnd={seekTo}
          onDragStateChange={isDragging => {
            if (isDragging) controls.keep();
            onDragStateChange?.(isDragging);
          }}
          onHideControl={basicMode ? controls.hideSoon : undefined}
        />
      </View>
    </View>
  );
}

type DirectionOptions = Pick<VideoControllerProps, 'lock' | 'basicMode' | 'defaultDirection' | 'onDirectionChange'>;

/** How the screen is held. An unlocked video in basic mode lets it follow the phone as long as it is shown. */
function useDirection({lock, basicMode, defaultDirection, onDirectionChange}: DirectionOptions) {
  const [direction, setDirection] = useState(defaultDirection);
  const follows = basicMode && !lock;

  const restore = useEffectEvent(() => lockDirection(defaultDirection));
  useEffect(() => {
    if (lock) return undefined;
    if (follows) orientation.unlock();
    return () => restore();
  }, [lock, follows]);

  const face = (next: DirectionType) => {
    setDirection(next);
    onDirectionChange?.(next === DirectionType.PORTRAIT);
  };
  useTurn(held => {
    if (follows) face(DirectionType[held]);
  });
  const turn = (next: DirectionType) => {
    lockDirection(next);
    face(next);
  };
  return [direction, turn] as const;
}

/** The controls come and go as one. */
function useControls() {
  const [controls] = useState(() => {
    const visibility = new Animated.Value(1);
    let isVisible = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const keep = () => clearTimeout(timer);
    const show = (next: boolean) => {
      if (next === isVisible) return;
      isVisible = next;
      Animated.timing(visibility, {toValue: Number(next), duration: 250, ...nativeDriver}).start();
    };
    return {
      visibility,
      show,
      showAtOnce: () => {
        isVisible = true;
        visibility.setValue(1);
      },
      /** Answers whether they are visible now. */
      toggle: () => {
        show(!isVisible);
        return isVisible;
      },
      hideSoon: () => {
        keep();
        timer = setTimeout(show, HIDE_AFTER_MS, false);
      },
      /** Takes a coming `hideSoon` back. */
      keep,
    };
  });
  useEffect(() => controls.keep, [controls]);
  return controls;
}

/** One question at a time, which goes with the video that it is about. */
function useQuestions() {
  const dialog = useRef<OverlayHandle>(undefined);
  const isAnswered = useRef(true);
  useEffect(() => () => dialog.current?.sibling.destroy(), []);
  return {
    isAsking: () => !isAnswered.current && dialog.current?.isDestroy === false,
    ask: (content: string, buttons: AlertButton[]) => {
      isAnswered.current = false;
      // What an answer leads to may fail while the dialog still fades, and must be told as well.
      const answers = buttons.map(({onPress, ...button}) => ({
        ...button,
        onPress: () => {
          isAnswered.current = true;
          onPress?.();
        },
      }));
      dialog.current = Alert.show({content, buttons: answers});
    },
  };
}

const styles = createStyle({
  controller: {flex: 1, overflow: 'hidden'},
  // The bands above and below leave the buttons and the seek bar their own touches.
  tapArea: {position: 'absolute', top: 44, right: 0, bottom: 56, left: 0, cursor: 'auto'},
  top: {position: 'absolute', top: 0, left: 0, right: 0},
  bottom: {position: 'absolute', bottom: 0, left: 0, right: 0},
  portraitBar: {paddingBottom: 51},
  landscapeBar: {paddingBottom: 24, paddingHorizontal: 65},
  basicBar: {paddingBottom: 24, paddingLeft: 28, paddingRight: 35, alignItems: 'center'},
  rate: {ext: ['center'], minWidth: 40, minHeight: 40},
  rateText: {fontSize: 14, lineHeight: 22, color: 'white'},
  clearKnob: {width: 18, height: 18, backgroundColor: 'transparent'},
  knob: {width: 18, height: 18, backgroundColor: 'white'},
});

const PORTRAIT = {
  topHeight: toSceneScale(188),
  bottomHeight: toSceneScale(188),
  topShade: ['rgba(0, 0, 0, 0.3)', 'transparent'],
  bottomShade: ['transparent', 'rgba(0, 0, 0, 0.5)'],
  barStyle: styles.portraitBar,
  bar: {
    dotStyle: styles.clearKnob,
    height: toSceneScale(2),
    activeColor: '#ffffff',
    cacheColor: 'rgba(216,216,216,0.3)',
    inActiveColor: 'rgba(216,216,216,0.3)',
    inLineTimeStamp: false,
  },
} as const;

const LANDSCAPE = {
  topHeight: toSceneScale(80),
  bottomHeight: toSceneScale(86),
  topShade: ['rgba(0, 0, 0, 0.4)', 'transparent'],
  bottomShade: ['transparent', 'rgba(0, 0, 0, 0.55)'],
  barStyle: styles.landscapeBar,
  bar: {
    dotStyle: styles.knob,
    height: toSceneScale(6),
    activeColor: '#32CDFF',
    cacheColor: 'rgba(255,255,255,0.5)',
    inActiveColor: 'rgba(255,255,255,0.18)',
    inLineTimeStamp: true,
  },
} as const;

const BASIC_BAR = {...LANDSCAPE.bar, activeColor: theme.brandPrimary};
