import {ActivityImageModal} from '@/app/components/kit/activity-image-modal/ActivityImageModal';
import {useBackToClose} from '@/app/components/kit/overlay/useBackToClose';
import {useText} from '@/localization/catalogue';
import {updateActivityModalStorage} from '@/models/promotion/showRules';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {pressPromotionActivity} from '../pressPromotionActivity';
import type {ModalActivity} from './activityImageModal';

export const reportModal = (event: string, {activity, analyticsType, analyticsCid}: ModalActivity) =>
  tarvoAnalytic.sendAnalyticsEvent({
    event,
    appId: activity.appId,
    props: {cid: analyticsCid || undefined, id: activity.id, type: analyticsType},
  });

/** One picture over the home tab. It counts as shown once it is pressed or closed. */
export function HomeActivityModalView({modal, onDone}: {modal: ModalActivity; onDone: () => void}) {
  const {activity, storageKey, storageExpires, onPress} = modal;
  const text = useText();

  const press = () => {
    updateActivityModalStorage(storageKey, storageExpires);
    pressPromotionActivity(activity);
    reportModal('clk_open_modal', modal);
    onPress?.();
    onDone();
  };
  const close = () => {
    updateActivityModalStorage(storageKey, storageExpires);
    reportModal('clk_close_modal', modal);
    onDone();
  };
  useBackToClose(close, {});
  return (
    <ActivityImageModal
      name={activity.title || text.home.recommend}
      src={activity.info?.[0]?.img}
      onPress={press}
      onClose={close}
    />
  );
}
