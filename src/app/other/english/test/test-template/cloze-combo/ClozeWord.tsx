import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';

export const ClozeWord = ({text}: {text: string}) => (
  <View style={styles.word}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = createStyle({
  word: {marginLeft: 6},
  text: {...GothamFont.normal, fontSize: 16, lineHeight: 22, color: theme.text_color_strong},
});
