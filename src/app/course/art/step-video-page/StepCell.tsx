import {View} from 'react-native';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {PlayMark} from '@/app/components/kit/play-mark/PlayMark';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {timeLabel} from '@/app/components/kit/video-controller/timeLabel';
import {coverOf} from '@/app/components/kit/video-controller/videoAddress';
import type {LessonFile} from '../lessonFiles';

type Props = {
  step: LessonFile;
  /** In seconds, once it is known. */
  length?: number;
  isCurrent: boolean;
  onPress: () => void;
};

/** A step of the drawing in the list below the player. */
export const StepCell = ({step: {uri, name}, length, isCurrent, onPress}: Props) => (
  <TouchableOpacity aria-selected={isCurrent} style={[styles.row, isCurrent && styles.current]} onPress={onPress}>
    <DefaultImage url={coverOf(uri)} style={styles.still}>
      <PlayMark size={24} style={styles.mark} />
    </DefaultImage>
    <View style={styles.texts}>
      <Text numberOfLines={3} style={styles.title}>
        {name}
      </Text>
      <Text style={styles.length}>{length === undefined ? '--:--' : timeLabel(length)}</Text>
    </View>
  </TouchableOpacity>
);

const styles = createStyle({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 16},
  current: {backgroundColor: theme.fill_press},
  still: {width: 158, height: 89, borderRadius: 8},
  mark: {top: 'auto', bottom: 8, left: 8, marginTop: 0, marginLeft: 0},
  texts: {flex: 1, gap: 4},
  title: {fontSize: 14, lineHeight: 20, fontWeight: theme.font_weight, color: theme.text_color_strong},
  length: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
});
