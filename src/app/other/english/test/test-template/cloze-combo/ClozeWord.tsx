import {View} from 'react-native';
import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {GothamFont} from '@/app/components/theme/fonts';
import {theme} from '@/app/components/theme/theme';

export const ClozeWord = ({text}: {text: string}) => (
  <View style={styles.word}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = createStyle({
  word: {marginLeft: 6},
  text: {...GothamFont.normal, fontSize: 16, lineHeight: 22, color: theme.text_color_strong},
});
