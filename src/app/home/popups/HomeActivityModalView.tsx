import {useEffect, useEffectEvent} from 'react';
import {ActivityImageModal} from '@/app/components/kit/activity-image-modal/ActivityImageModal';
import {useBackToClose} from '@/app/components/kit/overlay/useBackToClose';
import {useText} from '@/localization/catalogue';
import {updateActivityModalStorage} from '@/models/promotion/showRules';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {pressPromotionActivity} from '../pressPromotionActivity';
import type {ModalActivity} from './activityImageModal';

/** One picture over the home tab. It counts as shown once it is pressed or closed. */
export function HomeActivityModalView({
  activity,
  storageKey,
  storageExpires,
  analyticsType,
  analyticsCid,
  onPress,
  onDone,
}: ModalActivity & {onDone: () => void}) {
  const text = useText();
  const report = (event: string) =>
    tarvoAnalytic.sendAnalyticsEvent({
      event,
      appId: activity.appId,
      props: {cid: analyticsCid || undefined, id: activity.id, type: analyticsType},
    });
  const opened = useEffectEvent(() => report('e_create_modal'));
  useEffect(() => opened(), []);

  const press = () => {
    updateActivityModalStorage(storageKey, storageExpires);
    pressPromotionActivity(activity);
    report('clk_open_modal');
    onPress?.();
    onDone();
  };
  const close = () => {
    updateActivityModalStorage(storageKey, storageExpires);
    report('clk_close_modal');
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
