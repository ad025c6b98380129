import {useRef} from 'react';
import {useStore} from 'zustand/react';
import {useIsGuest} from '@/models/passport/tokenModel';
import {useChild} from '@/models/user/useChild';
import type {UserRecord} from '@/models/user/userModel';
import {childSwitch} from './childChoice';

/** The signed-in child. During a change the former one stays in sight until the next one's record has come. */
export function useShownChild() {
  const {child, fetchState} = useChild();
  const isGuest = useIsGuest();
  const isSwitching = useStore(childSwitch, ({isRunning}) => isRunning);
  const last = useRef<UserRecord>(undefined);
  if (child || !isSwitching) last.current = child;
  return {child: last.current, isGuest: isGuest && !isSwitching, ...fetchState};
}
