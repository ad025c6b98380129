import type {PosterPlace} from './ReferralPoster';

type Invitation = {title: string; rules: readonly string[]};

const FOR_SCHOLARSHIP: Invitation = {
  title: '赚奖学金',
  rules: [
    '1. 分享19元体验课海报给好友，好友通过该海报或链接新注册并成功购买，视为成功邀请。',
    '2. 每成功邀请1人，得40元奖学金，多邀多得，上不封顶。',
    '3. 奖学金可以40元/次的折扣价直接兑换学习次数，不可提现。',
    '4. 奖学金查看与兑换请在澜朵家长端App-我的-奖学金中进行操作。',
    '5. 若发现作弊、刷单等行为，取消获赠奖励资格，有任何问题可咨询客服。',
  ],
};

/** What an invitation is called and what it earns, by the place where it is offered. */
export const INVITATIONS: Readonly<Record<PosterPlace, Invitation>> = {
  home: FOR_SCHOLARSHIP,
  scholarship: FOR_SCHOLARSHIP,
  vipAppointment: {
    title: '免费得学习次数',
    rules: [
      '1. 分享免费体验海报给好友，好友通过该海报新注册并领取体验课，后续好友购买正式学习包，视为成功邀请。',
      '2. 每成功邀请1人，获赠2次小班学习次数，多邀多得，上不封顶。',
      '3. 若发现作弊、刷单等行为，将取消获赠的学习次数。',
      '4. 本期活动为VIP用户专享活动，活动时间：2021.09.01-2022.01.31。',
      '5. 澜朵对该活动保留解释权。',
    ],
  },
};
