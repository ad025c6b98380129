import {useState} from 'react';
import {useInterruption} from '@/app/components/kit/hooks/useInterruption';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {ExitDialog} from './ExitDialog';

/**
 * Lets a page of the practice wait while the child is asked whether to leave, and below whatever comes before it. A child
 * that comes back from its class is asked too: nothing speaks by itself then.
 */
export function useExitDialog() {
  const {goBack} = usePageNavigation();
  const interruption = useInterruption();
  const isAway = interruption === 'away';
  const [isAsking, setAsking] = useState(false);
  if (isAway && !isAsking) setAsking(true);
  return {
    isPause: isAsking || interruption !== undefined,
    ask: () => setAsking(true),
    dialog: isAsking && !isAway && <ExitDialog onQuit={() => goBack()} onContinue={() => setAsking(false)} />,
  };
}
