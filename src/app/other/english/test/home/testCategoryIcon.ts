import application from '@/art/test-engine/category-application.svg';
import comprehension from '@/art/test-engine/category-comprehension.svg';
import fluency from '@/art/test-engine/category-fluency.svg';
import grammar from '@/art/test-engine/category-grammar.svg';
import listening from '@/art/test-engine/category-listening.svg';
import pronunciation from '@/art/test-engine/category-pronunciation.svg';
import reading from '@/art/test-engine/category-reading.svg';
import sightwords from '@/art/test-engine/category-sightwords.svg';
import spelling from '@/art/test-engine/category-spelling.svg';
import thinking from '@/art/test-engine/category-thinking.svg';
import vocabulary from '@/art/test-engine/category-vocabulary.svg';
import writing from '@/art/test-engine/category-writing.svg';
import {TestCategoryType} from '@/constants/tests';

/** A big picture for each category, for children who can't read yet. Some categories have none. */
export const TestCategoryIcon: Partial<Record<TestCategoryType, typeof listening>> = {
  [TestCategoryType.Listening]: listening,
  [TestCategoryType.Grammar]: grammar,
  [TestCategoryType.Vocabulary]: vocabulary,
  [TestCategoryType.Reading]: reading,
  [TestCategoryType.Pronunciation]: pronunciation,
  [TestCategoryType.Spelling]: spelling,
  [TestCategoryType.SightWords]: sightwords,
  [TestCategoryType.Comprehension]: comprehension,
  [TestCategoryType.Application]: application,
  [TestCategoryType.Fluency]: fluency,
  [TestCategoryType.Writing]: writing,
  [TestCategoryType.Thinking]: thinking,
};
