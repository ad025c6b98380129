import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import offline from '@/art/empty/offline.svg';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';

export type NetworkErrorPageProps = {
  onFetchData?: () => void;
  title?: string;
  /** Stands on a strong colour. */
  isOnColour?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Stands in for content that could not be fetched. A tap anywhere tries again. */
export function NetworkErrorPage({onFetchData, title, isOnColour, style}: NetworkErrorPageProps) {
  const text = useText();
  return (
    <Pressable role="button" style={[styles.page, style]} onPress={() => onFetchData?.()}>
      <Picture source={offline} style={styles.picture} />
      <Text style={[styles.title, isOnColour && styles.onColour]}>{title ?? text.common.netError}</Text>
    </Pressable>
  );
}

const styles = createStyle({
  page: {ext: ['center'], flex: 1, paddingHorizontal: 20},
  picture: {width: 136, height: 84},
  title: {
    marginTop: 20,
    fontSize: theme.font_size_md,
    lineHeight: 22,
    color: theme.text_color_normal,
    textAlign: 'center',
  },
  onColour: {fontWeight: 'bold', color: theme.text_color_inverse},
});
