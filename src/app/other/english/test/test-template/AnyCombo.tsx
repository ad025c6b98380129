import {TestComboType} from '@/constants/tests';
import {isCombo} from '@/models/test/comboRecords';
import type {ComboTemplateProps} from './comboTemplate';
import {EmptyCombo} from './EmptyCombo';
import {FreeComboTemplate} from './free-combo/FreeComboTemplate';
import {StoryBookComboTemplate} from './story-book-combo/StoryBookComboTemplate';

/** What shows a combo, by its type. */
export function AnyCombo(props: ComboTemplateProps) {
  const {type, tests = []} = props.comboTest;
  if (tests.length > 0) {
    if (type === TestComboType.FreeCombo && !tests.some(isCombo)) return <FreeComboTemplate {...props} />;
    if (type !== TestComboType.ClozeCombo && type !== TestComboType.WritingCombo)
      return <StoryBookComboTemplate {...props} />;
  }
  const {onClosePage, setAutoNextEvent, setAutoRecordEvent} = props;
  return <EmptyCombo {...{onClosePage, setAutoNextEvent, setAutoRecordEvent}} />;
}
