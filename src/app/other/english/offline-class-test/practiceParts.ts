import type {ComboTest, TestInfoRecord, TestQuestion} from '@/models/test/testRecords';
import {templateOf} from './question-templates';

/** The questions of one part of a practice, as the service groups them, in any letter case. */
export const comboOf = (practice: TestInfoRecord | undefined, category: string): ComboTest | undefined =>
  practice?.tests?.find(combo => combo.category.toLowerCase() === category.toLowerCase());

/** What the child is asked: questions that nobody can answer are passed over. */
export const questionsOf = (practice: TestInfoRecord | undefined, category: string) =>
  ((comboOf(practice, category)?.tests ?? []) as readonly TestQuestion[]).filter(
    question => templateOf(category, question) !== undefined,
  );
