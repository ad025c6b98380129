import type {ImageSourcePropType, ImageStyle, StyleProp} from 'react-native';

export type PictureProps = {
  source: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
  /** Read aloud in place of the picture. Decoration has none. */
  label?: string;
};
