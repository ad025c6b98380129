import {Image} from 'react-native';
import type {PictureProps} from './picture.types';

export const Picture = ({source, style, label, fit = 'contain'}: PictureProps) => (
  <Image source={source} style={style} resizeMode={fit} accessibilityLabel={label} />
);
