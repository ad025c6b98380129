import {TestCategory} from '@/constants/tests';
import {chain, t} from '@/localization/catalogue';
import type {ComboTest} from '@/models/test/testRecords';
import {categoryOf} from '@/models/test/testSummaries';
import type {ComboTemplateProps} from './comboTemplate';

/** What the last button of a saved combo says. Without another combo to go on with, it closes the page. */
export function nextComboTitle(combo: ComboTest, next: ComboTemplateProps['nextComboInfo']) {
  if (!next || next.comboId === combo.id) return chain.test.close;
  const name = TestCategory[next.category];
  return name && next.category !== categoryOf(combo)
    ? chain.test.nextCombo({category: t(name)})
    : chain.test.nextCombo2;
}
