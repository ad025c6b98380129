import Volume from 'lucide-react-native/icons/volume';
import Volume1 from 'lucide-react-native/icons/volume-1';
import Volume2 from 'lucide-react-native/icons/volume-2';
import {useEffect, useState, type ComponentProps} from 'react';
import {LineIcon} from '../icon/LineIcon';

const FRAMES = [Volume2, Volume, Volume1];

type Props = Omit<ComponentProps<typeof LineIcon>, 'icon'> & {isPlaying: boolean; frameMs: number};

/** Grows again and again while a voice is heard, and is full at rest. */
export function SoundWave({isPlaying, frameMs, ...icon}: Props) {
  const [step, setStep] = useState(0);
  useEffect(() => {
    if (!isPlaying) return undefined;
    const timer = setInterval(() => setStep(before => before + 1), frameMs);
    return () => {
      clearInterval(timer);
      setStep(0);
    };
  }, [isPlaying, frameMs]);
  return <LineIcon {...icon} icon={FRAMES[step % FRAMES.length]} />;
}
