import {View, type StyleProp, type ViewStyle} from 'react-native';
import {createStyle, createViewStyle} from '../style/createStyle';

type Props = {
  width: number | `${number}%`;
  height: number;
  /** 8 for pictures, 6 for lines of text. */
  corner?: number;
  style?: StyleProp<ViewStyle>;
};

/** Keeps the place of something that is loaded for the first time. */
export const GreyShape = ({width, height, corner = height > 24 ? 8 : 6, style}: Props) => (
  <View aria-hidden style={[styles.shape, createViewStyle({width, height, borderRadius: corner}), style]} />
);

const styles = createStyle({shape: {backgroundColor: '#F0F1F3'}});
