import {ActivityIndicator, View} from 'react-native';
import {useText} from '@/localization/catalogue';
import {createStyle} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';
import {TouchableOpacity} from '../kit/touchable-opacity/TouchableOpacity';
import {PlaceholderImage} from './PlaceholderImage';

type Props = {uri: string; isSending: boolean; onPress: () => void};

export function ImageMessage({uri, isSending, onPress}: Props) {
  const text = useText();
  return (
    <TouchableOpacity aria-label={text.message.imageType} onPress={onPress}>
      <PlaceholderImage uri={uri} style={styles.picture} />
      {isSending && (
        <View style={[styles.picture, styles.cover]}>
          <ActivityIndicator color={theme.text_color_inverse} />
        </View>
      )}
    </TouchableOpacity>
  );
}

const styles = createStyle({
  picture: {width: 140, height: 110},
  cover: {ext: ['center'], position: 'absolute', backgroundColor: 'rgba(0, 0, 0, 0.5)'},
});
