import {View} from 'react-native';
import {createStyle} from '../style/createStyle';
import {I18nText} from '../text/I18nText';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';

type Props = {
  count: number | string;
  title?: string;
  /** Stands small before the figure, such as a currency. */
  countPrefix?: string;
  isBig?: boolean;
};

/** A figure of a `MoneyHeader`, with what it counts. */
export const SummaryCount = ({count, title, countPrefix, isBig = false}: Props) => (
  <View style={styles.box}>
    <I18nText isBold style={[styles.count, isBig && styles.big]}>
      {countPrefix ? (
        <I18nText isBold style={styles.prefix}>
          {countPrefix}
        </I18nText>
      ) : null}
      {count}
    </I18nText>
    {title ? <Text style={styles.title}>{title}</Text> : null}
  </View>
);

const styles = createStyle({
  box: {flexShrink: 1, alignItems: 'center'},
  count: {
    fontSize: 18,
    lineHeight: 24,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: theme.text_color_inverse,
  },
  big: {fontSize: 32, lineHeight: 40},
  prefix: {fontSize: 24},
  title: {
    fontSize: 14,
    lineHeight: 20,
    fontWeight: 'bold',
    color: theme.text_color_inverse,
    textAlign: 'center',
  },
});
