import {Fragment, type ReactNode} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';

type Props = {ratings: readonly {caption: string; figure: ReactNode}[]};

/** Two or three ratings side by side, each with its name below. */
export const ReportRatings = ({ratings}: Props) => (
  <View style={styles.row}>
    {ratings.map(({caption, figure}, index) => (
      <Fragment key={caption}>
        {index > 0 && <View style={styles.divider} />}
        <View style={styles.rating}>
          {figure}
          <I18nText style={styles.caption}>{caption}</I18nText>
        </View>
      </Fragment>
    ))}
  </View>
);

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center'},
  rating: {flex: 1, alignItems: 'center', gap: 8},
  divider: {width: 1, height: 52, backgroundColor: theme.border_color},
  caption: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
});
