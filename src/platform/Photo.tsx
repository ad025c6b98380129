import {Image} from 'react-native';
import type {PictureProps} from './picture.types';

type Props = Pick<PictureProps, 'source' | 'style' | 'fit' | 'onLoad' | 'onError'>;

/**
 * A photo that `cutPhoto` and `captureView` can copy. What draws a `Picture` on Android keeps it in the memory of the
 * graphics chip, where nothing else can read it.
 */
export const Photo = ({source, style, fit = 'contain', onLoad, onError}: Props) => (
  <Image
    source={source}
    style={style}
    resizeMode={fit}
    // Photos of new phones are larger than Android can draw.
    resizeMethod="resize"
    fadeDuration={0}
    onLoad={({nativeEvent}) => onLoad?.(nativeEvent.source)}
    onError={() => onError?.()}
  />
);
