import {useCallback, useEffect, useRef} from 'react';
import {ActivityImageModal} from '@/app/components/activity-image-modal/ActivityImageModal';
import {useScreenFocus} from '@/app/components/hooks/useScreenFocus';
import {showOverlay, type OverlayHandle} from '@/app/components/overlay/showOverlay';
import {useBackToClose} from '@/app/components/overlay/useBackToClose';
import {navigate} from '@/app/root/navigation';
import {ANALYTIC_ACTIVITY_MODAL_TYPE} from '@/constants/analytics';
import {STATIC_URL} from '@/constants/config';
import {ACTIVITY_TYPE} from '@/constants/promotions';
import {STORAGE_NEW_USER_BENEFIT_ACTIVITY_MODAL} from '@/constants/storageKeys';
import {APP_IDS, AppIdMappingSubjectInPosterInfo} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {activityPopupModel} from '@/models/promotion/activityPopupModel';
import type {PopupActivityRecord, PopupOf} from '@/models/promotion/records';
import {
  checkCountStorage,
  isLocatedAllowedCountry,
  isValidActivity,
  updateActivityModalStorage,
} from '@/models/promotion/showRules';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {userModel, type UserRecord} from '@/models/user/userModel';
import {spliceUrlParams} from '@/utils/urls';
import {isEmptySelf, stringToNumber} from '@/utils/values';

type Config = PopupOf<'NewUserBenefit'>;

const findConfig = (popups: readonly PopupActivityRecord[]) =>
  popups.find(popup => popup.type === ACTIVITY_TYPE.NewUserBenefit);

/** What a child is offered who has not begun with the subject: the picture, and the address where it can be had. */
export function findNewUserOffer(appId: APP_IDS, config: Config | undefined, {id, userApps}: UserRecord) {
  if (appId === APP_IDS.ALL || !config || !id || !isEmptySelf(userApps?.[appId])) return undefined;
  if (!isLocatedAllowedCountry(config.countryIds) || !isValidActivity(config.startTime, config.endTime))
    return undefined;
  const {image, url} = config.data?.[AppIdMappingSubjectInPosterInfo[appId]] ?? {};
  if (!image || !url) return undefined;
  const {appCid: cid, appChannel: _c} = config;
  return {image: STATIC_URL + image, url: spliceUrlParams(url, {cid, _c}), cid: stringToNumber(cid)};
}

type OfferProps = {appId: APP_IDS; offer: NonNullable<ReturnType<typeof findNewUserOffer>>; onDone: () => void};

function Offer({appId, offer: {image, url, cid}, onDone}: OfferProps) {
  const text = useText();
  const report = useCallback(
    (event: string) =>
      tarvoAnalytic.sendAnalyticsEvent({event, appId, props: {cid, type: ANALYTIC_ACTIVITY_MODAL_TYPE.ACTIVATE}}),
    [appId, cid],
  );
  useEffect(() => report('e_create_modal'), [report]);
  const close = () => {
    report('clk_close_modal');
    onDone();
  };
  useBackToClose(close, {});
  const open = () => {
    report('clk_open_modal');
    onDone();
    navigate('PayPage', {url});
  };
  return <ActivityImageModal name={text.course.purchase} src={image} onPress={open} onClose={close} />;
}

/** Offers a subject that the child has not begun with, once a day at most. Draws nothing in its page. */
export function NewUserBenefitModal({appId}: {appId: APP_IDS}) {
  const config = useModel(activityPopupModel, findConfig);
  const child = useModel(userModel);
  const open = useRef<OverlayHandle>(undefined);
  useEffect(() => () => open.current?.sibling.destroy(), []);
  useScreenFocus(
    useCallback(() => {
      const offer = findNewUserOffer(appId, config, child);
      if (!offer || open.current?.isDestroy === false) return;
      const shows = `${STORAGE_NEW_USER_BENEFIT_ACTIVITY_MODAL}${child.mobile || child.email || ''}${appId}`;
      if (!checkCountStorage(shows, config?.showCount)) return;
      open.current = showOverlay(remove => <Offer appId={appId} offer={offer} onDone={remove} />);
      updateActivityModalStorage(shows);
    }, [appId, config, child]),
  );
  return null;
}
