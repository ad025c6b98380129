import {Image} from 'react-native';
import type {PictureProps} from './picture.types';

export const Picture = ({source, style, label}: PictureProps) => (
  <Image source={source} style={style} resizeMode="contain" accessibilityLabel={label} />
);
