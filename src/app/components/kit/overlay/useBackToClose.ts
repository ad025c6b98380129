import {useBackHandler} from '../hooks/useBackHandler';

export type BackRules = {
  dismissOnHardwareBackPress?: boolean;
  /** False hands the back press on to the page after the overlay has taken it. */
  catchHardwareBack?: boolean;
};

/** Closes an overlay by the phone's back button. One that stays open keeps the press from the page. */
export const useBackToClose = (
  close: () => void,
  {dismissOnHardwareBackPress = true, catchHardwareBack = true}: BackRules,
) =>
  useBackHandler(() => {
    if (!dismissOnHardwareBackPress) return true;
    close();
    return catchHardwareBack;
  });
