import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import reading from '@/art/mascot/reading.svg';
import {Picture} from '@/platform/Picture';

/** The teacher has not said anything yet. */
export const CommentsEmpty = () => (
  <View style={styles.box}>
    <Picture source={reading} style={styles.picture} />
    <Text style={styles.text}>老师点评中，请耐心等候</Text>
  </View>
);

const styles = createStyle({
  box: {alignItems: 'center', gap: 16, paddingVertical: 56},
  picture: {width: 138, height: 98},
  text: {fontSize: 14, lineHeight: 22, fontWeight: 'bold', color: theme.text_color_normal},
});
