import {View} from 'react-native';
import {Avatar} from '@/app/components/avatar/Avatar';
import {createStyle} from '@/app/components/style/createStyle';
import {I18nText} from '@/app/components/text/I18nText';
import {Text} from '@/app/components/text/Text';
import {theme} from '@/app/components/theme/theme';
import {TouchableOpacity} from '@/app/components/touchable-opacity/TouchableOpacity';
import {navigate} from '@/app/root/navigation';
import {useText} from '@/localization/catalogue';
import type {FollowedTeacher} from '@/models/teacher/followedTeachersModel';

/** A teacher with the parents' rating. */
export function FollowedTeacherItem({data: {teacherId, teacher, performance}}: {data: FollowedTeacher}) {
  const {parentMark, parentMarkNumber} = useText().teacher;
  const rating = performance?.teacherRating180d;
  return (
    <TouchableOpacity style={styles.row} onPress={() => navigate('TeacherDetailPage', {teacherId})}>
      <Avatar isTeacher avatarUri={teacher?.headerSmall} style={styles.avatar} imageStyle={styles.picture} />
      <View style={styles.words}>
        <I18nText isBold numberOfLines={1} style={styles.name}>
          {teacher?.nickname}
        </I18nText>
        <Text style={styles.rating}>
          {parentMark}
          {'\u00a0'}
          <Text style={styles.mark}>{parentMarkNumber({mark: rating ? rating.toFixed(2) : '5'})}</Text>
        </Text>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', height: 92, paddingHorizontal: 20},
  avatar: {alignSelf: 'center'},
  picture: {width: 52, height: 52, borderRadius: 26},
  words: {flex: 1, marginLeft: 16},
  name: {fontSize: 18, lineHeight: 25, color: theme.text_color_strong},
  rating: {marginTop: 4, fontSize: 12, lineHeight: 18, color: theme.text_color_weak},
  mark: {color: theme.brandOrange},
});
