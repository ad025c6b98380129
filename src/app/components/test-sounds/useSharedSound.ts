import {useEffect, useRef, useState} from 'react';
import {soundPlayer} from '@/utils/audioPlayer';
import {useScreenBlur} from '../kit/hooks/useScreenFocus';

/**
 * A widget's sound on the player that all share: it cuts off what was playing there, and falls silent when the widget
 * or its page goes. `onEnd` is told whether it was heard to its end, and whether it could not even be loaded.
 */
export function useSharedSound(onEnd?: (isFinished: boolean, isLoadFailed?: boolean) => void) {
  const [phase, setPhase] = useState<'still' | 'loading' | 'heard'>('still');
  const isOurs = useRef(false);
  const play = (uri: string) => {
    if (isOurs.current) return;
    isOurs.current = true;
    setPhase('loading');
    soundPlayer.play(
      uri,
      () => setPhase('heard'),
      (...outcome) => {
        isOurs.current = false;
        setPhase('still');
        onEnd?.(...outcome);
      },
    );
  };
  const stop = () => {
    if (isOurs.current) soundPlayer.destroy();
  };
  /** Stops without a word to anybody. */
  const silence = () => {
    if (!isOurs.current) return;
    isOurs.current = false;
    soundPlayer.clearLastPlayEndCb();
    soundPlayer.destroy();
    setPhase('still');
  };
  useScreenBlur(stop);
  useEffect(() => stop, []);
  return {isPlaying: phase !== 'still', isHeard: phase === 'heard', play, silence};
}
