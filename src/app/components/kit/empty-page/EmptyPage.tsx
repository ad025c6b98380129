import type {ReactElement} from 'react';
import {
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import nothing from '@/art/empty/nothing.svg';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';

export type EmptyPageProps = {
  emptyTitle?: string;
  image?: ImageSourcePropType;
  showTitle?: boolean;
  emptyFooter?: () => ReactElement | null;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** Fills a page that has nothing to show. */
export function EmptyPage({
  emptyTitle,
  image = nothing,
  showTitle = true,
  emptyFooter,
  backgroundColor = theme.fill_base,
  style,
  imageStyle,
  titleStyle,
}: EmptyPageProps) {
  const text = useText();
  return (
    <View style={[styles.page, {backgroundColor}, style]}>
      <Picture source={image} style={[styles.picture, imageStyle]} />
      {showTitle && <Text style={[styles.title, titleStyle]}>{emptyTitle ?? text.common.emptyTitle}</Text>}
      {emptyFooter?.()}
      <View style={styles.spacer} />
    </View>
  );
}

const styles = createStyle({
  page: {ext: ['center'], height: '100%'},
  // On a low screen, the space below (`spacer`) shrinks first, then the picture.
  picture: {width: 260, height: 178, flexShrink: 1},
  spacer: {height: 140, flexShrink: 1000},
  title: {
    marginTop: theme.spacing_lg,
    paddingHorizontal: 20,
    fontSize: 16,
    lineHeight: 24,
    color: theme.text_color_weak,
    textAlign: 'center',
  },
});
