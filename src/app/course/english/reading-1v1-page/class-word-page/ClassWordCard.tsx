import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {WordRecognitionControl} from '@/app/components/sounds/speech/WordRecognitionControl';
import {meaningLines} from '@/utils/bookText';
import type {ClassWord} from './loadClassWords';

type Props = {data: ClassWord; isActive: boolean};

/** A word to hear and to say. */
export const ClassWordCard = ({data: {word, translation, soundUri}, isActive}: Props) => (
  <View style={styles.card}>
    <View style={styles.half}>
      <View style={styles.aboveWord} />
      <Text style={styles.word}>{word}</Text>
      {translation ? (
        <View style={styles.translation}>
          {meaningLines(translation).map((line, index) => (
            <I18nText key={index} style={styles.line}>
              {line}
            </I18nText>
          ))}
        </View>
      ) : null}
    </View>
    <View style={styles.half}>
      <View style={styles.aboveStars} />
      <WordRecognitionControl word={word} soundUri={soundUri} active={isActive} />
    </View>
  </View>
);

const styles = createStyle({
  card: {width: '100%', height: '100%'},
  half: {alignItems: 'center', height: '50%'},
  // These give way to a long translation and on low screens.
  aboveWord: {height: '56%', flexShrink: 1},
  aboveStars: {height: 66, flexShrink: 1},
  word: {...GothamFont.bold, fontSize: 36, lineHeight: 44, color: theme.text_color_strong, textAlign: 'center'},
  translation: {marginTop: 16},
  line: {fontSize: 16, lineHeight: 24, color: '#7C828D', textAlign: 'center'},
});
