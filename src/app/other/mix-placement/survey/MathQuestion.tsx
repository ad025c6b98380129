import {useEffect, useRef} from 'react';
import {ScrollView, View} from 'react-native';
import {ChoicePill} from '@/app/components/kit/choice-pill/ChoicePill';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {setInert} from '@/platform/inert';
import {Picture} from '@/platform/Picture';
import {ANSWER_KEYS, type MATH_QUESTIONS} from './mathQuestions';

type Props = {
  question: (typeof MATH_QUESTIONS)[number];
  /** The key of the chosen answer. */
  chosen?: string;
  onChoose: (key: string) => void;
  isOpen: boolean;
  width: number;
};

/** A picture, and what a child makes of it. */
export function MathQuestion({question: {image, title, answers}, chosen, onChoose, isOpen, width}: Props) {
  const view = useRef<View>(null);
  useEffect(() => setInert(view.current, !isOpen), [isOpen]);
  return (
    <View ref={view} aria-hidden={!isOpen} style={{width}}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Picture source={image} style={styles.picture} />
        <Text isPageTitle role="heading" style={styles.title}>
          {title}
        </Text>
        <View role="radiogroup" aria-label={title} style={styles.answers}>
          {answers.map((answer, index) => (
            <View key={answer} style={styles.row}>
              <Text style={styles.key}>{ANSWER_KEYS[index]}：</Text>
              <ChoicePill
                title={answer}
                isChosen={ANSWER_KEYS[index] === chosen}
                style={styles.answer}
                titleStyle={styles.answerText}
                onPress={() => onChoose(ANSWER_KEYS[index])}
              />
            </View>
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = createStyle({
  // The button comes up over the foot.
  content: {alignItems: 'center', paddingTop: 8, paddingBottom: 78},
  picture: {width: 284, height: 284, borderRadius: 14, overflow: 'hidden'},
  title: {
    width: 315,
    marginVertical: 20,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    color: theme.text_color_strong,
  },
  answers: {gap: 12, width: 315},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  key: {...GothamFont.bold, fontSize: 18, lineHeight: 25, color: theme.text_color_strong},
  answer: {width: 280, minHeight: 50, borderRadius: 25},
  answerText: {fontSize: 18, lineHeight: 25},
});
