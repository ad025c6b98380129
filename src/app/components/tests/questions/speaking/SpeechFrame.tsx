import {useEffect, useRef, type ReactNode} from 'react';
import {ScrollView, useWindowDimensions, View} from 'react-native';
import {createStyle} from '../../../kit/style/createStyle';
import {InstructionTitle} from '../frame/InstructionTitle';
import {QuestionSlideFrame} from '../frame/QuestionSlideFrame';
import type {QuestionTemplateProps} from '../questionTemplate';
import {useFooterHeight} from '../theme';
import {RecognitionGuide} from './RecognitionGuide';

type Props = Pick<QuestionTemplateProps, 'instruction' | 'instructionEn' | 'pageDirection'> & {
  kind: 'recognition' | 'dialogue';
  /** The child's words stand in the page. */
  isAnswered?: boolean;
  /** The microphone. */
  control?: ReactNode;
  children: ReactNode;
};

/** After the page has come in, or the answer has taken its place. */
const SCROLL_MS = 200;

/**
 * The microphone stands at the foot, in a wide window beside what is to be said. What is too long for the page scrolls,
 * so that the microphone is in sight.
 */
export function SpeechFrame({kind, pageDirection, isAnswered = false, control, children, ...titles}: Props) {
  const {width, height} = useWindowDimensions();
  const isWide = width > height;
  const paddingBottom = useFooterHeight();
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    const timer = setTimeout(() => scroll.current?.scrollToEnd(), SCROLL_MS);
    return () => clearTimeout(timer);
  }, [isAnswered]);
  return (
    <QuestionSlideFrame pageDirection={pageDirection}>
      <InstructionTitle kind={kind} {...titles} />
      <ScrollView
        ref={scroll}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, isWide && styles.sideBySide]}>
        <View style={isWide && [styles.said, {paddingBottom}]}>{children}</View>
        <View style={isWide ? styles.beside : styles.content}>{control}</View>
      </ScrollView>
      <RecognitionGuide />
    </QuestionSlideFrame>
  );
}

const styles = createStyle({
  content: {flexGrow: 1},
  sideBySide: {flexDirection: 'row'},
  said: {flex: 1},
  beside: {width: 288},
});
