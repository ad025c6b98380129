import {Button} from '@/app/components/kit/button/Button';
import {Toast} from '@/app/components/kit/toast/Toast';
import {CustomModal} from '@/app/components/share/CustomModal';
import {POSTER_CHANNEL} from '@/constants/analytics';
import {RESOURCE_URL} from '@/constants/config';
import {APP_IDS} from '@/constants/subjects';
import {Sample} from '../Sample';

const CLASS_BEGINS = Date.UTC(2026, 5, 1, 11) / 1000;
const onSuccess = () => Toast.show('Shared');
const onCancel = () => Toast.show('Cancelled');

export const Sharing = () => (
  <>
    <Sample title="Posters">
      <Button
        title="One subject"
        onPress={() =>
          CustomModal.showRecommendGiftWxShareModal({
            config: {
              type: 'free',
              posterLocations: 'invite',
              appId: APP_IDS.ART,
              firebaseChannel: POSTER_CHANNEL.INVITE,
            },
            onSuccess,
            onCancel,
          })
        }
      />
      <Button
        title="All subjects"
        onPress={() =>
          CustomModal.showRecommendGiftWxShareModal({
            config: {type: 'buy', posterLocations: 'invite', firebaseChannel: POSTER_CHANNEL.INVITE},
            withPosterText: true,
            onSuccess,
            onCancel,
          })
        }
      />
      <Button
        title="Class report"
        onPress={() =>
          CustomModal.showReportWxShareModal({
            appId: APP_IDS.ENGLISH,
            beginAt: CLASS_BEGINS,
            minutes: 375,
            imgUrl: `${RESOURCE_URL}/lessons/at-the-pond.svg`,
            review: {overall: 'A+'},
          })
        }
      />
      <Button
        title="Campaign"
        onPress={() =>
          CustomModal.showCampaignPosterWxShareModal({
            shareData: {campaignId: 100, cid: 3, platform: 3, productId: 7},
            footerText: '分享给好友，一起学习更有趣',
          })
        }
      />
      <Button
        title="Promotion"
        onPress={() =>
          CustomModal.showActivityPosterWxShareModal({
            type: 'activity',
            posterLocations: 'home',
            appId: '',
            firebaseChannel: POSTER_CHANNEL.ACTIVITY,
            description: [{content: '暑期班开始报名'}, {content: '老用户推荐立减50元', bold: true}],
          })
        }
      />
      <Button
        title="No such poster"
        onPress={() =>
          CustomModal.showRecommendGiftWxShareModal({
            config: {type: 'free', posterLocations: 'nowhere', firebaseChannel: POSTER_CHANNEL.INVITE},
          })
        }
      />
    </Sample>
    <Sample title="Text">
      <Button
        title="Rules"
        onPress={() =>
          CustomModal.showTextModal({
            title: '活动规则',
            content: [
              '1. 分享体验课海报给好友，好友通过该海报新注册并成功购买，视为成功邀请。',
              '2. 每成功邀请一人，得40元奖学金，多邀多得，上不封顶。',
              '3. 奖学金可以兑换学习次数，不可提现。',
            ],
            showAnimated: true,
          })
        }
      />
    </Sample>
  </>
);
