import type {ReactNode, Ref} from 'react';
import {ScrollView} from 'react-native';
import {createStyle} from '../../style/createStyle';
import {InstructionTitle} from '../frame/InstructionTitle';
import {QuestionSlideFrame} from '../frame/QuestionSlideFrame';
import type {QuestionTemplateProps} from '../questionTemplate';
import {RecognitionGuide} from './RecognitionGuide';

type Props = Pick<QuestionTemplateProps, 'instruction' | 'instructionEn' | 'pageDirection'> & {
  kind: 'recognition' | 'dialogue';
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
};

/** The microphone stands at the foot of the page, or below what is too long for it. */
export const SpeechFrame = ({kind, instruction, instructionEn, pageDirection, scrollRef, children}: Props) => (
  <QuestionSlideFrame pageDirection={pageDirection}>
    <InstructionTitle kind={kind} instruction={instruction} instructionEn={instructionEn} />
    <ScrollView
      ref={scrollRef}
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    <RecognitionGuide />
  </QuestionSlideFrame>
);

const styles = createStyle({content: {flexGrow: 1}});
