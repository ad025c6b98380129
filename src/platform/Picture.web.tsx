import {Image, type ImageLoadEvent} from 'react-native';
import type {KeepPicture, PictureProps} from './picture.types';

export const Picture = ({source, style, label, fit = 'contain', onLoad, onError}: PictureProps) => (
  <Image
    source={source}
    style={style}
    resizeMode={fit}
    accessibilityLabel={label}
    onLoad={onLoad && (event => onLoad(sizeOf(event)))}
    onError={onError && (() => onError())}
  />
);

/** In a browser the event is that of the loaded image itself. */
function sizeOf({nativeEvent}: ImageLoadEvent) {
  const {naturalWidth, naturalHeight} = (nativeEvent as unknown as {target: HTMLImageElement}).target;
  return {width: naturalWidth, height: naturalHeight};
}

const kept: HTMLImageElement[] = [];

/** A browser fetches each drawing when it is first shown. */
export const keepPicture: KeepPicture = source => {
  const image = new window.Image();
  image.src = String(source);
  kept.push(image);
};
