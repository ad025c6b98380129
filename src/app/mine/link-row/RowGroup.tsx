import {Children, Fragment, type ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';

/** Rows that belong together: a white card, with a fine line between each two. */
export const RowGroup = ({children}: {children: ReactNode}) => (
  <View style={styles.group}>
    {Children.toArray(children).map((row, index) => (
      <Fragment key={index}>
        {index > 0 && <View style={styles.line} />}
        {row}
      </Fragment>
    ))}
  </View>
);

const styles = createStyle({
  group: {marginTop: 16, marginHorizontal: 16, borderRadius: 14, overflow: 'hidden', backgroundColor: theme.fill_base},
  line: {marginLeft: 16, borderTopWidth: theme.fine_line.height, borderColor: theme.fine_line.backgroundColor},
});
