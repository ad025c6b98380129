import {useEffect, useState} from 'react';
import {AppState} from 'react-native';
import {checkAgreementAndPolicyVisible} from '@/app/components/agreement-and-policy/agreement';
import {codePushManager} from '@/app/components/app-update/codePushManager';
import {updateManager} from '@/app/components/app-update/updateManager';
import {useAppState} from '@/app/components/hooks/useAppState';
import {ANALYTIC_APP, ANALYTIC_PLATFORM} from '@/constants/analytics';
import {JS_VERSION} from '@/constants/app';
import {IS_DEV} from '@/constants/config';
import {EVENT_MODAL_CHECK, EVENT_SWITCH_CHILD_MODAL} from '@/constants/events';
import {useModel} from '@/models/core/Model';
import {tokenModel} from '@/models/passport/tokenModel';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {userModel} from '@/models/user/userModel';
import {device} from '@/platform/device';
import {useEvent} from '@/utils/events';
import {log} from '@/utils/log';
import {startAgreedServices} from './agreedServices';
import {checkChildChoice} from './checkChildChoice';
import {listenToClassroom} from './classroomEvents';
import {usePush} from './pushMessages';
import {useCalendarReminderResync} from './useCalendarReminderResync';

const CLOCK_CHECK_MS = 10_000;

/** What runs around the screens for as long as the app lives. */
export function useAppLifecycle() {
  const [isInitialised, setInitialised] = useState(false);
  usePush(isInitialised);
  useCalendarReminderResync();
  useEvent(EVENT_SWITCH_CHILD_MODAL, checkChildChoice);

  const childId = useModel(userModel, ({id}) => id);
  useEffect(() => {
    if (childId) tarvoAnalytic.setStudentId(childId);
  }, [childId]);

  useEffect(() => {
    const timer = setInterval(() => {
      if (AppState.currentState === 'active') userModel.checkClock();
    }, CLOCK_CHECK_MS);
    return () => clearInterval(timer);
  }, []);

  const startServices = () => startAgreedServices(() => setInitialised(true));
  useEvent(EVENT_MODAL_CHECK, startServices);
  useEffect(() => {
    tarvoAnalytic.initAnalytic({
      os: device.osName,
      app: ANALYTIC_APP,
      platform: ANALYTIC_PLATFORM,
      version: device.nativeVersion,
      subVersion: JS_VERSION,
    });
    startServices();
    if (!IS_DEV) updateManager.checkAppUpdate(false, codePushManager.checkCodePushTips);
    return listenToClassroom();
  }, []);

  useAppState(hasReturned => {
    if (hasReturned) {
      if (!checkAgreementAndPolicyVisible()) codePushManager.syncCodePush();
      tokenModel.checkLogin().catch(error => log('check login', error));
    } else if (AppState.currentState === 'background') {
      tokenModel.clearRefreshInterval();
    }
  });
}
