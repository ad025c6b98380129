import {push} from '@/app/navigation/navigate';
import {campaignsPublishModel} from '@/models/poster/campaignsPublishModel';
import {invitePosterModel} from '@/models/poster/invitePosterModel';
import {offerPoster} from './offerPoster';

jest.mock('@/app/navigation/navigate', () => ({push: jest.fn()}));

const campaign = {campaignId: 100, salesChannelId: 3};
const plain = [{shareType: 0, desc: 'Share it'}];
const coded = [{shareType: 1}];

test.each([
  ['a campaign with a poster', campaign, plain, undefined, 'CAMPAIGN_BILL_SUCCESS_SHARE_POSTER'],
  ['a campaign without one', campaign, [], undefined, undefined],
  ['a campaign that can not be loaded', campaign, undefined, undefined, undefined],
  ['a poster that needs the code of the buyer', campaign, coded, 'abc', 'CAMPAIGN_BILL_SUCCESS_SHARE_POSTER'],
  ['such a poster for a buyer without a code', campaign, coded, '', undefined],
  ['a campaign of no sales channel', {campaignId: 100, poster: 1}, plain, 'abc', 'SUMMER_BILL_SUCCESS_SHARE_POSTER'],
  ['no campaign', {poster: 2}, plain, 'abc', undefined],
])('the poster after a purchase: %s', async (_, context, posters, shareCode, event) => {
  jest.mocked(push).mockClear();
  const manage = jest.spyOn(campaignsPublishModel, 'manage');
  if (posters) manage.mockResolvedValue({response: {posters}} as never);
  else manage.mockRejectedValue(new Error('offline'));
  jest.spyOn(invitePosterModel, 'fetchBillShareCode').mockResolvedValue({response: {shareCode}} as never);
  const finish = jest.fn();
  await offerPoster(context, finish);

  expect(finish).toHaveBeenCalledTimes(event ? 0 : 1);
  expect(jest.mocked(push).mock.calls).toEqual(
    event ? [['RecommendGiftPage', expect.objectContaining({event, callback: finish})]] : [],
  );
});
