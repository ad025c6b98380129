import {useEffect, useRef, type ReactNode} from 'react';
import {ScrollView} from 'react-native';
import {createStyle} from '../../style/createStyle';
import {InstructionTitle} from '../frame/InstructionTitle';
import {QuestionSlideFrame} from '../frame/QuestionSlideFrame';
import type {QuestionTemplateProps} from '../questionTemplate';
import {RecognitionGuide} from './RecognitionGuide';

type Props = Pick<QuestionTemplateProps, 'instruction' | 'instructionEn' | 'pageDirection'> & {
  kind: 'recognition' | 'dialogue';
  /** The child's words stand in the page. */
  isAnswered?: boolean;
  children: ReactNode;
};

/** After the page has come in, or the answer has taken its place. */
const SCROLL_MS = 200;

/** The microphone stands at the foot. What is too long for the page scrolls, so that the microphone is in sight. */
export function SpeechFrame({kind, instruction, instructionEn, pageDirection, isAnswered = false, children}: Props) {
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    const timer = setTimeout(() => scroll.current?.scrollToEnd(), SCROLL_MS);
    return () => clearTimeout(timer);
  }, [isAnswered]);
  return (
    <QuestionSlideFrame pageDirection={pageDirection}>
      <InstructionTitle kind={kind} instruction={instruction} instructionEn={instructionEn} />
      <ScrollView
        ref={scroll}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      <RecognitionGuide />
    </QuestionSlideFrame>
  );
}

const styles = createStyle({content: {flexGrow: 1}});
