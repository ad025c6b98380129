import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {View, type ImageStyle, type StyleProp} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {isChineseString} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import type {VideoRow} from '@/app/components/lessons/video-lessons/videoRows';
import {LessonPicture} from '@/app/components/lessons/video-lessons/LessonPicture';
import {useIsVideoWatched} from '@/app/components/lessons/video-lessons/watched';

type Props = {
  row: VideoRow;
  /** A sign in the middle of the picture, such as that for playing. */
  mark?: ReactNode;
  imageStyle?: StyleProp<ImageStyle>;
  onPress?: () => void;
  /** The buttons below the picture. */
  footer?: ReactNode;
};

/** A lesson of an animation course: its picture with its name. */
export function CoverCard({row, mark, imageStyle, onPress, footer}: Props) {
  const {name, coverUri} = row;
  return (
    <View style={styles.card}>
      <LessonPicture
        name={name}
        uri={coverUri}
        isWatched={useIsVideoWatched(row)}
        style={styles.picture}
        imageStyle={imageStyle}
        onPress={onPress}>
        {mark}
        <LinearGradient colors={['transparent', 'rgba(0, 0, 0, 0.45)']} style={styles.shade}>
          <I18nText isBold={!isChineseString(name)} numberOfLines={1} style={styles.name}>
            {name}
          </I18nText>
        </LinearGradient>
      </LessonPicture>
      {footer ? <View style={styles.footer}>{footer}</View> : null}
    </View>
  );
}

const styles = createStyle({
  card: {
    flex: 1,
    marginBottom: 16,
    marginHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: theme.border_color,
    overflow: 'hidden',
  },
  picture: {height: 150},
  shade: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 38,
    justifyContent: 'center',
    paddingLeft: 12,
    paddingRight: 44,
  },
  name: {fontSize: 14, lineHeight: 22, color: theme.text_color_inverse},
  footer: {flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', paddingHorizontal: 4},
});
