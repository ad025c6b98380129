import CircleAlert from 'lucide-react-native/icons/circle-alert';
import Volume from 'lucide-react-native/icons/volume';
import Volume1 from 'lucide-react-native/icons/volume-1';
import Volume2 from 'lucide-react-native/icons/volume-2';
import {useEffect, useState, type ComponentProps} from 'react';
import {LineIcon, type LucideIcon} from '../icon/LineIcon';

type Props = Omit<ComponentProps<typeof LineIcon>, 'icon'> & {
  isPlaying: boolean;
  /** The voice could not be fetched. */
  hasFailed?: boolean;
  frameMs: number;
  /** The last one is shown while nothing is played. */
  frames?: readonly LucideIcon[];
};

/** A speaker whose waves grow again and again while a voice is played. Otherwise all of them are shown. */
export function SoundWave({
  isPlaying,
  hasFailed = false,
  frameMs,
  frames = [Volume, Volume1, Volume2],
  ...icon
}: Props) {
  const [step, setStep] = useState(0);
  useEffect(() => {
    if (!isPlaying) return undefined;
    const timer = setInterval(() => setStep(before => before + 1), frameMs);
    return () => {
      clearInterval(timer);
      setStep(0);
    };
  }, [isPlaying, frameMs]);
  return <LineIcon {...icon} icon={hasFailed ? CircleAlert : frames[(step + frames.length - 1) % frames.length]} />;
}
