import {View} from 'react-native';
import {Avatar, GENDER_BOY, GENDER_GIRL} from '@/app/components/family/avatar/Avatar';
import {createStyle} from '@/app/components/kit/style/createStyle';
import star from '@/art/badge/star-on.svg';
import {Sample} from '../Sample';

export const Avatars = () => (
  <>
    <Sample title="Child, boy, girl, teacher, of the caller" style={styles.row}>
      <Avatar />
      <Avatar gender={GENDER_BOY} />
      <Avatar gender={GENDER_GIRL} />
      <Avatar isTeacher />
      <Avatar iconPath={star} />
    </Sample>
    <Sample title="Of a teacher, and one that is missing" style={styles.row}>
      <Avatar avatarUri="teachers/emma.svg" />
      <Avatar avatarUri="teachers/missing.svg" isTeacher />
    </Sample>
    <Sample title="Tap to change the picture" style={styles.row}>
      <Avatar gender={GENDER_GIRL} autoUpload isAdd />
      <View style={styles.large}>
        <Avatar gender={GENDER_BOY} autoUpload isAdd imageStyle={styles.largePicture} />
      </View>
    </Sample>
  </>
);

const styles = createStyle({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'},
  large: {marginLeft: 16},
  largePicture: {width: 88, height: 88, borderRadius: 44},
});
