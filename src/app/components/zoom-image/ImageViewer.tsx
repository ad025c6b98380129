import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {
  Animated,
  PanResponder,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  type GestureResponderEvent,
  type ImageSourcePropType,
} from 'react-native';
import {chain} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {onWheelZoom} from '@/platform/wheelZoom';
import {steadyMs} from '@/utils/clock';
import {useBackHandler} from '../hooks/useBackHandler';
import {OverlayFrame} from '../overlay/OverlayFrame';
import {mountOverlay} from '../overlay/overlays';
import {nativeDriver} from '../overlay/useEntrance';
import {createStyle} from '../style/createStyle';
import {fitted, within, type Point, type Size} from './zoomBounds';

type Props = {
  source: ImageSourcePropType;
  /** The size at zoom 1, in units of the screen. Without both, the picture fits the window. */
  width?: number;
  height?: number;
  minScale?: number;
  maxScale?: number;
  /** How much of the window a fitting picture takes. */
  imageVsScreenRatio?: number;
};

/** Further than this a finger moves the picture, and longer than this it rests there: neither is a tap. */
const TAP_REACH = 10;
const TAP_MS = 500;

function ImageViewerView({
  source,
  width,
  height,
  minScale = 1,
  maxScale = 3,
  imageVsScreenRatio = 1,
  onHide,
}: Props & {onHide: () => void}) {
  const window = useWindowDimensions();
  const [natural, setNatural] = useState<Size>();
  const [opacity] = useState(() => new Animated.Value(0));
  const [zoom] = useState(() => new Animated.Value(0));
  const [offset] = useState(() => new Animated.ValueXY());
  const settled = useRef({zoom: minScale, offset: {x: 0, y: 0}});
  const isClosing = useRef(false);

  const shown =
    width && height ? {width, height} : natural ? fitted(natural, window, imageVsScreenRatio) : {width: 0, height: 0};

  const fade = (toValue: number, ms: number) => Animated.timing(opacity, {toValue, duration: ms, ...nativeDriver});
  const zoomTo = (toValue: number, ms: number) => Animated.timing(zoom, {toValue, duration: ms, ...nativeDriver});
  const open = useEffectEvent(() => Animated.parallel([fade(1, 100), zoomTo(minScale, 300)]).start());
  useEffect(() => open(), []);
  const close = () => {
    if (isClosing.current) return;
    isClosing.current = true;
    Animated.parallel([fade(0, 300), zoomTo(0, 200)]).start(onHide);
  };
  useBackHandler(() => {
    close();
    return true;
  });

  const moveTo = ({x, y}: Point) => {
    const next = within({x, y}, shown, window, settled.current.zoom);
    offset.setValue(next);
    return next;
  };
  /** The zoom that a pinch has come to is kept, as far as it is allowed. */
  const settleZoom = (factor: number) => {
    const wanted = settled.current.zoom * factor;
    settled.current.zoom = Math.min(maxScale, Math.max(minScale, wanted));
    if (factor < 1) settled.current.offset = moveTo(settled.current.offset);
  };
  const turnWheel = useEffectEvent((factor: number) => {
    settleZoom(factor);
    zoom.setValue(settled.current.zoom);
  });
  useEffect(() => onWheelZoom(factor => turnWheel(factor)), []);

  const touch = useRef<{start: Point; at: number; isMoving: boolean; pinch?: {from: number; factor: number}}>(
    undefined,
  );
  const endPinch = () => {
    if (!touch.current?.pinch) return;
    settleZoom(touch.current.pinch.factor);
    zoomTo(settled.current.zoom, 150).start();
    touch.current.pinch = undefined;
  };
  const movedBy = ({nativeEvent: {pageX, pageY}}: GestureResponderEvent) => {
    const {start} = touch.current!;
    // The picture follows the finger at any zoom.
    const scale = settled.current.zoom;
    return {
      x: settled.current.offset.x + (pageX - start.x) / scale,
      y: settled.current.offset.y + (pageY - start.y) / scale,
    };
  };
  const handlers: Record<'begin' | 'move' | 'settle' | 'release', (event: GestureResponderEvent) => void> = {
    begin: ({nativeEvent: {pageX, pageY}}) => {
      touch.current = {start: {x: pageX, y: pageY}, at: steadyMs(), isMoving: false};
    },
    move: event => {
      const {current} = touch;
      if (!current) return;
      const [first, second] = event.nativeEvent.touches;
      if (second) {
        const distance = Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY);
        current.pinch ??= {from: distance, factor: 1};
        current.pinch.factor = distance / current.pinch.from;
        current.isMoving = true;
        zoom.setValue(settled.current.zoom * current.pinch.factor);
        return;
      }
      const {pageX, pageY} = event.nativeEvent;
      if (current.pinch) {
        // One finger stays on the glass and moves the picture from here.
        endPinch();
        current.start = {x: pageX, y: pageY};
      }
      current.isMoving ||= Math.hypot(pageX - current.start.x, pageY - current.start.y) > TAP_REACH;
      if (current.isMoving) moveTo(movedBy(event));
    },
    settle: event => {
      if (touch.current?.pinch) endPinch();
      else if (touch.current?.isMoving) settled.current.offset = moveTo(movedBy(event));
      touch.current = undefined;
    },
    release: event => {
      const {current} = touch;
      handlers.settle(event);
      if (current && !current.isMoving && steadyMs() - current.at < TAP_MS) close();
    },
  };
  const latest = useRef(handlers);
  latest.current = handlers;
  const [gestures] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: event => latest.current.begin(event),
      onPanResponderMove: event => latest.current.move(event),
      onPanResponderRelease: event => latest.current.release(event),
      onPanResponderTerminate: event => latest.current.settle(event),
    }),
  );

  return (
    <OverlayFrame name={chain.message.imageType}>
      <Animated.View style={[styles.screen, {opacity}]}>
        {!(width && height) && (
          <Picture source={source} style={styles.measured} onLoad={setNatural} key={JSON.stringify(source)} />
        )}
        <Pressable style={[StyleSheet.absoluteFill, styles.around]} accessible={false} tabIndex={-1} onPress={close} />
        <Animated.View
          {...gestures.panHandlers}
          style={{transform: [{scale: zoom}, ...offset.getTranslateTransform()]}}>
          <Picture source={source} style={shown} />
        </Animated.View>
      </Animated.View>
    </OverlayFrame>
  );
}

/** One picture over the whole screen, to look at closely. A tap closes it. */
export const ImageViewer = {
  show: (props: Props) => {
    const overlay = mountOverlay(<ImageViewerView {...props} onHide={() => overlay.destroy()} />);
    return overlay;
  },
};

const styles = createStyle({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: 'black'},
  measured: {position: 'absolute', width: 100, height: 100, opacity: 0},
  around: {cursor: 'auto'},
});
