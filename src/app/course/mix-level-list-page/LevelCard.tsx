import {View} from 'react-native';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import learnedWide from '@/art/lesson-lists/label-learned-wide.svg';
import learned from '@/art/lesson-lists/label-learned.svg';
import learningWide from '@/art/lesson-lists/label-learning-wide.svg';
import learning from '@/art/lesson-lists/label-learning.svg';
import {useText} from '@/localization/catalogue';
import {isZh} from '@/localization/language';
import {Picture} from '@/platform/Picture';
import type {LevelStatus} from './levelStatus';

type Props = {
  title: string;
  text?: string;
  /** The level's picture, as a path on the resource host. */
  logoUri?: string;
  status: LevelStatus;
  onPress: () => void;
};

const LABELS = {learned: {short: learned, wide: learnedWide}, learning: {short: learning, wide: learningWide}};

/** A level to choose, with a label at its corner when the child learns it or has learned it. */
export function LevelCard({title, text, logoUri, status, onPress}: Props) {
  const {statusLearned, statusLearning} = useText().level;
  const size = isZh() ? 'short' : 'wide';
  return (
    <TouchableOpacity style={styles.card} onPress={onPress}>
      <DefaultImage url={logoUri} defaultImageScale={0.6} style={styles.picture} />
      <View style={styles.words}>
        <I18nText isBold numberOfLines={1} style={styles.title}>
          {title}
        </I18nText>
        {text ? (
          <I18nText numberOfLines={3} style={styles.text}>
            {text}
          </I18nText>
        ) : null}
      </View>
      {status && (
        <View style={[styles.label, styles[size]]}>
          <Picture source={LABELS[status][size]} fit="stretch" style={[styles.background, styles[size]]} />
          <Text style={[styles.status, size === 'wide' && styles.wideStatus]}>
            {status === 'learned' ? statusLearned : statusLearning}
          </Text>
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = createStyle({
  card: {width: 343, height: 158},
  picture: {position: 'absolute', bottom: 0, left: 0, width: 343, height: 154, borderRadius: 14},
  words: {width: 150, marginTop: 28, marginLeft: 20},
  title: {fontSize: 20, lineHeight: 28, color: theme.text_color_strong},
  text: {marginTop: 4, fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
  label: {ext: ['center'], position: 'absolute', top: 0, right: 12},
  background: {position: 'absolute', top: 0, left: 0},
  short: {width: 48, height: 44},
  wide: {width: 74, height: 38},
  status: {fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: theme.text_color_inverse},
  wideStatus: {fontSize: 13},
});
