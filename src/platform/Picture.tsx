import {Image} from 'expo-image';
import type {FetchPicture, KeepPicture, PictureProps} from './picture.types';

/** A drawing that comes with the app, or a picture from elsewhere. The system's own image view reads no vector files. */
export const Picture = ({source, style, tint, label, fit = 'contain', blur, onLoad, onError}: PictureProps) => (
  <Image
    source={source as number}
    style={style}
    contentFit={fit === 'stretch' ? 'fill' : fit}
    tintColor={tint}
    blurRadius={blur}
    accessibilityLabel={label}
    onLoad={onLoad && (({source: {width, height}}) => onLoad({width, height}))}
    onError={onError && (() => onError())}
  />
);

export const fetchPicture: FetchPicture = uri => Image.prefetch(uri);

/** All drawings come with the app. */
export const keepPicture: KeepPicture = () => undefined;
