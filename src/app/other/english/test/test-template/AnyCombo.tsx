import type {ComboTemplateProps} from './comboTemplate';
import {EmptyCombo} from './EmptyCombo';

/** What shows a combo, by its type. */
export const AnyCombo = ({onClosePage, setAutoNextEvent, setAutoRecordEvent}: ComboTemplateProps) => (
  <EmptyCombo {...{onClosePage, setAutoNextEvent, setAutoRecordEvent}} />
);
