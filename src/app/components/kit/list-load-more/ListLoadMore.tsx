import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useText} from '@/localization/catalogue';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';

type Props = {
  visible?: boolean;
  loading?: boolean;
  end?: boolean;
  loadingTitle?: string;
  endTitle?: string;
  defaultTitle?: string;
  style?: StyleProp<ViewStyle>;
  /** Asks for the next page, for a list that is too short to be scrolled to its end again after a failure. */
  onPress?: () => void;
};

/** The foot of a list that comes in pages. The list itself asks for the next one. */
export function ListLoadMore({
  visible = true,
  loading = false,
  end = false,
  loadingTitle,
  endTitle = '',
  defaultTitle,
  style,
  onPress,
}: Props) {
  const text = useText();
  if (!visible) return null;
  const title = () => {
    if (loading) return loadingTitle ?? `${text.common.listLoadIng}...`;
    return end ? endTitle : (defaultTitle ?? text.common.listLoadMore);
  };
  const Foot = onPress && !loading && !end ? TouchableOpacity : View;
  return (
    <Foot style={[styles.foot, style]} onPress={onPress}>
      <Text style={styles.title}>{title()}</Text>
    </Foot>
  );
}

const styles = createStyle({
  foot: {ext: ['center'], minHeight: 44, paddingHorizontal: 16},
  title: {fontSize: 12, lineHeight: 18, color: '#acacac', textAlign: 'center'},
});
