import type {ComponentType} from 'react';
import type {TestInstruction, TestQuestionType} from '@/constants/tests';
import type {QuestionTemplateProps} from './questionTemplate';

type Row = {
  Template: ComponentType<QuestionTemplateProps>;
  /** What it asks for when neither question nor combo says so. */
  instruction: keyof typeof TestInstruction;
};

/** How each kind of question is shown. One without a template can't be asked. */
export const questionTemplates: Partial<Record<TestQuestionType, Row>> = {};
