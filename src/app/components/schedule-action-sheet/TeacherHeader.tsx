import {View} from 'react-native';
import {Avatar} from '../family/avatar/Avatar';
import {createStyle} from '../kit/style/createStyle';
import {I18nText} from '../kit/text/I18nText';
import {theme} from '../kit/theme/theme';

/** The chosen teacher, in the bar above the times. */
export const TeacherHeader = ({avatar, name}: {avatar?: string; name?: string}) => (
  <View style={styles.teacher}>
    <Avatar isTeacher avatarUri={avatar} style={styles.avatar} imageStyle={styles.avatar} />
    <I18nText isBold numberOfLines={1} style={styles.name}>
      {name}
    </I18nText>
  </View>
);

const styles = createStyle({
  teacher: {flexDirection: 'row', alignItems: 'center', gap: 6},
  avatar: {width: 32, height: 32, borderRadius: 16},
  name: {flexShrink: 1, fontSize: 14, lineHeight: 22, color: theme.text_color_strong},
});
