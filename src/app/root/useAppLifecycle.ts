import {useEffect} from 'react';
import {AppState} from 'react-native';
import {codePushManager} from '@/app/components/app-update/codePushManager';
import {updateManager} from '@/app/components/app-update/updateManager';
import {useAppState} from '@/app/components/kit/hooks/useAppState';
import {checkAgreementAndPolicyVisible} from '@/app/components/sign-in/agreement-and-policy/agreement';
import {IS_DEV} from '@/constants/config';
import {EVENT_MODAL_CHECK} from '@/constants/events';
import {userModel} from '@/models/user/userModel';
import {useEvent} from '@/utils/events';
import {startAgreedServices} from './agreedServices';
import {useCalendarReminderResync} from './useCalendarReminderResync';

const CLOCK_CHECK_MS = 10_000;

/** What runs around the screens for as long as the app lives. */
export function useAppLifecycle() {
  useCalendarReminderResync();

  useEffect(() => {
    const timer = setInterval(() => {
      if (AppState.currentState === 'active') userModel.checkClock();
    }, CLOCK_CHECK_MS);
    return () => clearInterval(timer);
  }, []);

  useEvent(EVENT_MODAL_CHECK, startAgreedServices);
  useEffect(() => {
    startAgreedServices();
    if (!IS_DEV) updateManager.checkAppUpdate(false, codePushManager.checkCodePushTips);
  }, []);

  useAppState(hasReturned => {
    if (hasReturned && !checkAgreementAndPolicyVisible()) codePushManager.syncCodePush();
  });
}
