import {View} from 'react-native';
import {Avatar} from '@/app/components/family/avatar/Avatar';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import type {CommentTeacherRecord} from '@/models/art/artRecords';

/** The teacher who looks at the picture. */
export const CommentsHeader = ({headerSmall, nickname}: CommentTeacherRecord) => (
  <View style={styles.row}>
    <Avatar isTeacher avatarUri={headerSmall?.replace(/^\//, '')} imageStyle={styles.face} />
    <I18nText isBold style={styles.name}>
      {nickname}
    </I18nText>
  </View>
);

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 20},
  face: {width: 48, height: 48, borderRadius: 24},
  name: {flex: 1, fontSize: 17, lineHeight: 24, color: theme.text_color_strong},
});
