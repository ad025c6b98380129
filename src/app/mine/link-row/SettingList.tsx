import {Fragment, type ReactNode} from 'react';
import type {TextKey} from '@/localization/catalogue';
import {useIsGuest} from '@/models/passport/tokenModel';
import {RowGroup} from './RowGroup';

type Props<Entry> = {sections: readonly (readonly Entry[])[]; renderRow: (entry: Entry) => ReactNode};

/** A page's rows by section. Those with `checkLogin` are for signed-in families only. */
export function SettingList<Entry extends {title: TextKey; checkLogin: boolean}>({sections, renderRow}: Props<Entry>) {
  const isGuest = useIsGuest();
  const shown = sections.map(rows => rows.filter(({checkLogin}) => !isGuest || !checkLogin));
  return shown.map(
    (rows, index) =>
      rows.length > 0 && (
        <RowGroup key={index}>
          {rows.map(entry => (
            <Fragment key={entry.title}>{renderRow(entry)}</Fragment>
          ))}
        </RowGroup>
      ),
  );
}
