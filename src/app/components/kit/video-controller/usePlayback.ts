import {useEffect, useEffectEvent, useRef, useState, type RefObject} from 'react';
import {chain} from '@/localization/catalogue';
import {network} from '@/platform/network';
import type {VideoControls, VideoProgress} from '@/platform/videoSurface.types';
import {deviceMs} from '@/utils/clock';
import {log} from '@/utils/log';
import type {VideoControllerProps} from './props';
import {useNetworkQuestion, useQuestions} from './useQuestions';
import {retryAddress} from './videoAddress';

/** Stands for the length until it is known, since the bar divides by it. */
const NO_LENGTH = 0.01;

type Options = Pick<
  VideoControllerProps,
  | 'uri'
  | 'defaultPause'
  | 'forcePause'
  | 'defaultReplay'
  | 'businessTriggerTime'
  | 'businessTriggerEvent'
  | 'onLoaded'
  | 'onLoadSuccess'
  | 'onProgress'
  | 'onEnded'
  | 'onRequestBack'
> & {video: RefObject<VideoControls | null>; onNewAddress: () => void};

/** Plays a video from loading to its end, and loads it afresh when it has failed. */
export function usePlayback({
  uri,
  video,
  defaultPause = false,
  forcePause = false,
  defaultReplay = false,
  businessTriggerTime = 0,
  businessTriggerEvent,
  onLoaded,
  onLoadSuccess,
  onProgress,
  onEnded,
  onRequestBack,
  onNewAddress,
}: Options) {
  const [address, setAddress] = useState(uri);
  const [isPaused, setPaused] = useState(defaultPause);
  const [isEnded, setEnded] = useState(false);
  const [isBuffering, setBuffering] = useState(true);
  const [isCovered, setCovered] = useState(true);

  const total = useRef(NO_LENGTH);
  const played = useRef(0);
  const cached = useRef(0);
  const isTriggered = useRef(false);
  const hasFailed = useRef(false);
  /** Where a video that is loaded afresh goes on. */
  const continueAt = useRef(0);
  const {ask, isAsking} = useQuestions();

  const seekTo = (fraction: number) => {
    video.current?.seek(Math.floor(total.current * fraction));
    played.current = total.current * fraction;
    setPaused(false);
  };
  const restart = () => {
    seekTo(0);
    setEnded(false);
  };
  const loadAgain = () => {
    hasFailed.current = false;
    continueAt.current = played.current;
    setPaused(false);
    setBuffering(true);
    setAddress(retryAddress(address, uri, deviceMs()));
  };
  const pause = () => setPaused(true);
  /** A video that has failed, perhaps without a network, only plays when it is loaded afresh. */
  const resume = () => (hasFailed.current ? loadAgain() : setPaused(false));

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
    onEnded?.(total.current);
  };
  const fail = async ({error}: {error?: {message: string}}) => {
    log('video error=', error);
    if (!error) return;
    hasFailed.current = true;
    if (isAsking() || !(await network.state()).isConnected) return;
    isTriggered.current = true;
    const giveUp = () => {
      pause();
      onRequestBack?.();
    };
    ask(chain.video.playFail, [
      {text: chain.common.cancel, onPress: giveUp},
      {text: chain.video.playAgain, onPress: loadAgain},
    ]);
  };

  const reconnect = useEffectEvent((isConnected: boolean) => {
    if (isConnected && hasFailed.current && !isPaused && !isAsking()) loadAgain();
  });
  useEffect(() => network.onChange(({isConnected}) => reconnect(isConnected)), []);
  useNetworkQuestion({ask, onHold: pause, onAgree: resume, onRequestBack});

  useEffect(() => setPaused(forcePause), [forcePause]);

  const begin = useEffectEvent(onNewAddress);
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
    begin();
  }, [uri]);

  return {
    isPaused,
    isEnded,
    isBuffering,
    isCovered,
    times: {playedDuration: played, cacheDuration: cached, totalDuration: total},
    seekTo,
    restart,
    pause,
    resume,
    surface: {
      uri: address,
      pause: isPaused,
      repeat: defaultReplay,
      playerRef: video,
      onLoadEvent: load,
      onProgressEvent: progress,
      onBufferEvent: ({isBuffering: isWaiting}: {isBuffering: boolean}) => setBuffering(isWaiting),
      onEndEvent: end,
      onErrorEvent: fail,
      onRefusedEvent: pause,
    },
  };
}
