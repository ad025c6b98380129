import {Fragment} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {autoFont, GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {RATE_LIST} from '@/constants/books';
import {useText} from '@/localization/catalogue';

type Props = {
  /** One of `RATE_LIST`. */
  rate: string;
  onChange: (rate: string) => void;
};

/** How fast a book is read out. */
export function RateSection({rate, onChange}: Props) {
  const text = useText();
  return (
    <View role="radiogroup" aria-label={text.video.rate}>
      <Text style={[styles.title, autoFont()]}>{text.video.rate}</Text>
      <View style={styles.rates}>
        {RATE_LIST.map((choice, index) => (
          <Fragment key={choice}>
            {index > 0 && <View style={styles.line} />}
            <TouchableOpacity
              role="radio"
              aria-checked={choice === rate}
              style={styles.choice}
              onPress={() => onChange(choice)}>
              <Text style={[styles.rate, choice === rate && styles.chosen]}>{choice}x</Text>
            </TouchableOpacity>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

const styles = createStyle({
  title: {marginTop: 12, fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
  rates: {flexDirection: 'row', alignItems: 'center', height: 44, marginBottom: 2},
  line: {width: 1, height: 16, backgroundColor: '#EBEDF1'},
  choice: {ext: ['center'], flex: 1, height: 44},
  rate: {...GothamFont.bold, fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
  chosen: {color: theme.brandPrimary},
});
