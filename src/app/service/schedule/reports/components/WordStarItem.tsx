import {View} from 'react-native';
import {Stars} from '@/app/components/kit/stars/Stars';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import {starsOfRate} from '../starsOfRate';

type Props = {
  word: string;
  /** How well the child said it, from 0 to 1. */
  rate?: number;
};

export const WordStarItem = ({word, rate}: Props) => (
  <View style={styles.box}>
    <I18nText isBold numberOfLines={2} style={styles.word}>
      {word}
    </I18nText>
    <Stars total={3} number={starsOfRate(rate)} size={18} gap={2} style={styles.stars} />
  </View>
);

const styles = createStyle({
  box: {
    ext: ['center'],
    width: 146,
    height: 92,
    paddingHorizontal: 12,
    paddingBottom: 6,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: theme.border_color,
  },
  word: {fontSize: 18, lineHeight: 24, color: theme.text_color_strong, textAlign: 'center'},
  stars: {position: 'absolute', bottom: -9, paddingHorizontal: 6, backgroundColor: theme.fill_base},
});
