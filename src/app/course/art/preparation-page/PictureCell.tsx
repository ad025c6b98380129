import {View} from 'react-native';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import type {LessonFile} from '../lessonFiles';

const GROUNDS = [theme.fill_sky, '#FFEDF3', theme.fill_amber, '#E4FAF0', '#F0ECFF'];

/** A word with its picture. The place among the pictures decides the colour. */
export const PictureCell = ({picture: {uri, name}, place}: {picture: LessonFile; place: number}) => (
  <View style={[styles.tile, {backgroundColor: GROUNDS[place % GROUNDS.length]}]}>
    <DefaultImage url={uri} resizeMode="contain" style={styles.picture} defaultViewStyle={styles.placeholder} />
    <Text numberOfLines={2} style={styles.word}>
      {name}
    </Text>
  </View>
);

const styles = createStyle({
  tile: {ext: ['center'], width: 160, height: 160, paddingHorizontal: 8, borderRadius: 8},
  picture: {width: 120, height: 90, backgroundColor: 'transparent'},
  placeholder: {backgroundColor: 'transparent'},
  word: {marginTop: 8, fontSize: 14, lineHeight: 20, color: theme.text_color_medium, textAlign: 'center'},
});
