import {View, type StyleProp, type ViewStyle} from 'react-native';
import {useText} from '@/localization/catalogue';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';

type Props = {
  visible?: boolean;
  loading?: boolean;
  end?: boolean;
  loadingTitle?: string;
  endTitle?: string;
  defaultTitle?: string;
  style?: StyleProp<ViewStyle>;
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
}: Props) {
  const text = useText();
  if (!visible) return null;
  const title = () => {
    if (loading) return loadingTitle ?? `${text.common.listLoadIng}...`;
    return end ? endTitle : (defaultTitle ?? text.common.listLoadMore);
  };
  return (
    <View style={[styles.foot, style]}>
      <Text style={styles.title}>{title()}</Text>
    </View>
  );
}

const styles = createStyle({
  foot: {ext: ['center'], height: 44},
  title: {fontSize: 12, lineHeight: 18, color: '#acacac'},
});
