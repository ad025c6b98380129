import {Fragment} from 'react';
import {View, type StyleProp, type TextStyle} from 'react-native';
import {SENTENCE_SPLIT_REG} from '@/constants/tests';
import {device} from '@/platform/device';
import {createStyle} from '../../../kit/style/createStyle';
import {Text} from '../../../kit/text/Text';
import {GothamFont} from '../../../kit/theme/fonts';
import {theme} from '../../../kit/theme/theme';

/** What is read aloud for a gap. */
const BLANK = 'blank';

/** A sentence whose gaps, written as "___", are boxes in the line. */
export function BlankSentence({sentence, style}: {sentence: string; style?: StyleProp<TextStyle>}) {
  const pieces = sentence.split(SENTENCE_SPLIT_REG);
  // Phones read a text as a whole, without the boxes in it. Browsers read its parts.
  const isWhole = !device.isBrowser && pieces.length > 1;
  return (
    <Text aria-label={isWhole ? pieces.join(` ${BLANK}`) : undefined} style={[styles.sentence, style]}>
      {pieces.map((words, index) => (
        <Fragment key={index}>
          {index > 0 && (
            <View role={isWhole ? undefined : 'img'} aria-label={isWhole ? undefined : BLANK} style={styles.place}>
              <View style={styles.gap} />
            </View>
          )}
          {words}
        </Fragment>
      ))}
    </Text>
  );
}

const styles = createStyle({
  sentence: {...GothamFont.normal, fontSize: 18, lineHeight: 24, color: theme.text_color_strong},
  place: {ext: ['center'], width: 86, height: 24},
  gap: {
    width: 80,
    height: 20,
    borderBottomWidth: 2,
    borderColor: theme.text_color_weak,
    backgroundColor: 'rgba(50, 205, 255, 0.2)',
  },
});
