import {useState} from 'react';
import {ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Picture} from '@/platform/Picture';
import type {PictureProps} from '@/platform/picture.types';
import {createStyle} from '../style/createStyle';
import {theme} from '../theme/theme';

type Props = {
  uri: string;
  fit?: PictureProps['fit'];
  /** Of the cover. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** A picture in its box, covered until it is there. */
export function PlaceholderImage({uri, fit = 'cover', color = '#EFEFEF', style}: Props) {
  const [shown, setShown] = useState<{uri: string; isLoaded: boolean}>();
  const state = shown?.uri === uri ? shown : undefined;
  return (
    <View style={style}>
      <Picture
        source={{uri}}
        fit={fit}
        style={styles.picture}
        onLoad={() => setShown({uri, isLoaded: true})}
        onError={() => setShown({uri, isLoaded: false})}
      />
      {!state?.isLoaded && (
        <View style={[StyleSheet.absoluteFill, styles.cover, {backgroundColor: color}]}>
          {!state && <ActivityIndicator color={theme.text_color_weak} />}
        </View>
      )}
    </View>
  );
}

const styles = createStyle({
  picture: {width: '100%', height: '100%'},
  cover: {ext: ['center']},
});
