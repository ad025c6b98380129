import type {ReactNode} from 'react';
import {APP_IDS} from '@/constants/subjects';
import type {PosterType} from '@/models/poster/sharePosterModel';
import {createStyle} from '../kit/style/createStyle';
import {Text} from '../kit/text/Text';
import {GothamFont} from '../kit/theme/fonts';
import {theme} from '../kit/theme/theme';
import type {PosterSubject} from './posterData';

/** A text about what a share earns. The service grants the rewards; their amounts are part of the texts. */
export const ShareText = ({children}: {children: ReactNode}) => <Text style={styles.text}>{children}</Text>;

const HighlightText = ({children}: {children: ReactNode}) => <Text style={styles.highlight}>{children}</Text>;

const LONG_COURSE = '邀请新人报名长期课，双方可各多得';

function ReferralText({appId}: {appId?: PosterSubject}) {
  const isMath = appId === APP_IDS.MATH_K12;
  return (
    <ShareText>
      {isMath ? `${LONG_COURSE}最多` : LONG_COURSE}{' '}
      <HighlightText>{appId === APP_IDS.ENGLISH ? '5-10' : '8'}</HighlightText> 次学习！
    </ShareText>
  );
}

type Props = {type: PosterType; appId?: PosterSubject; withPosterText?: boolean};

/** What the parent gets for sharing a poster of this kind. */
export function RewardText({type, appId, withPosterText}: Props) {
  if (type === 'free' || type === 'freeBuy') return <ReferralText appId={appId} />;
  if (type === 'buy')
    return (
      <ShareText>
        邀请新人购买体验课, 立得 <HighlightText>40</HighlightText> 元奖学金
        {withPosterText ? '\n分享海报后也有奖学金哦！' : ''}
      </ShareText>
    );
  if (type === 'summerBuy')
    return (
      <ShareText>
        分享活动给朋友, 首次分享可得 <HighlightText>10</HighlightText> 元奖学金{'\n'}
        成功邀请新用户购买, 还可再得 <HighlightText>30</HighlightText> 元奖学金
      </ShareText>
    );
  return null;
}

const styles = createStyle({
  text: {fontSize: 14, lineHeight: 22, color: theme.text_color_medium, textAlign: 'center'},
  highlight: {...GothamFont.bold, fontSize: 16, color: theme.coral},
});
