import {serve} from '@test/serve';
import {CustomModal} from '@/app/components/share/CustomModal';
import {
  CAMPAIGN_BILL_SUCCESS_SHARE_POSTER,
  COMMENT_SHARE_POSTER,
  PURCHASED_SHARE_POSTER,
  SUMMER_BILL_SUCCESS_SHARE_POSTER,
} from '@/app/components/share/sharePosterEvents';
import {Toast} from '@/app/components/kit/toast/Toast';
import {APP_IDS} from '@/constants/subjects';
import {WeChatScene} from '@/constants/channel/weChat';
import {invitePosterModel} from '@/models/poster/invitePosterModel';
import {showSharePoster, type SharedEvent} from './showSharePoster';

const rated = (autoBack?: boolean): SharedEvent => ({
  event: COMMENT_SHARE_POSTER,
  shareData: {appointmentId: 1, appId: APP_IDS.ENGLISH, autoBack},
});
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const offer = jest.spyOn(CustomModal, 'showRecommendGiftWxShareModal').mockImplementation();
const offerCampaign = jest.spyOn(CustomModal, 'showCampaignPosterWxShareModal').mockImplementation();
const page = {leave: jest.fn(), leaveLater: jest.fn()};
const settle = () => new Promise(resolve => setTimeout(resolve, 20));

test.each<[string, SharedEvent, string, string[], boolean]>([
  ['a rating', rated(), 'ok', ['获得奖学金2元'], false],
  ['a rating, from a page that closes itself', rated(true), 'ok', ['获得奖学金2元'], true],
  ['a first purchase', {event: PURCHASED_SHARE_POSTER}, 'ok', ['获得奖学金10元'], false],
  ['a purchase that was shared before', {event: PURCHASED_SHARE_POSTER}, 'shared', [], false],
  ['a purchase in summer', {event: SUMMER_BILL_SUCCESS_SHARE_POSTER}, 'ok', ['获得奖学金10元'], true],
])(
  'the parent sees what the share of %s has earned, even if the new balance can’t be loaded',
  async (_, shared, status, told, leaves) => {
    serve({
      'GET /billingProduct/shareCode': {shareCode: 'BILL7'},
      'POST /scholarship/feedbackShare': {scholarshipAmount: 200},
      'POST /firstShare/public': ({body}) => ((body as {shareCode: string}).shareCode === 'BILL7' ? {status} : {}),
    });
    await invitePosterModel.fetchBillShareCode();
    showSharePoster(shared, page);
    offer.mock.lastCall![0].onSuccess!(WeChatScene.session);
    await settle();
    expect(toast.mock.calls).toEqual(told.map(text => [text]));
    expect([page.leave.mock.calls.length, page.leaveLater.mock.calls.length]).toEqual([0, Number(leaves)]);
  },
);

test.each<[string, SharedEvent, boolean]>([
  ['after a purchase, it ends the page', {event: PURCHASED_SHARE_POSTER}, true],
  [
    'after a purchase in a campaign, it ends the page',
    {event: CAMPAIGN_BILL_SUCCESS_SHARE_POSTER, shareData: {} as never},
    true,
  ],
  ['after a rating, the page stays', rated(), false],
  ['after a rating that should lead back, it ends the page', rated(true), true],
])('a parent may refuse to share: %s', (_, shared, leaves) => {
  showSharePoster(shared, page);
  (offer.mock.lastCall ?? offerCampaign.mock.lastCall)![0].onCancel?.();
  expect(page.leave).toHaveBeenCalledTimes(Number(leaves));
});
