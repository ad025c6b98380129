import type {ComponentType} from 'react';
import {TestQuestionType, type TestInstruction} from '@/constants/tests';
import type {QuestionTemplateProps} from './questionTemplate';
import {DialogueTemplate} from './speaking/DialogueTemplate';
import {RecognitionTemplate} from './speaking/RecognitionTemplate';

type Row = {
  Template: ComponentType<QuestionTemplateProps>;
  /** What it asks for when neither question nor combo says so. */
  instruction: keyof typeof TestInstruction;
};

/** How each kind of question is shown. One without a template can't be asked. */
export const questionTemplates: Partial<Record<TestQuestionType, Row>> = {
  [TestQuestionType.Recognition]: {Template: RecognitionTemplate, instruction: 'recognition'},
  [TestQuestionType.Dialogue]: {Template: DialogueTemplate, instruction: 'dialogue'},
};
