import type {CSSProperties} from 'react';
import {StyleSheet, View, type ImageURISource} from 'react-native';
import type {FetchPicture, KeepPicture, PictureProps} from './picture.types';

const fill = (objectFit: CSSProperties['objectFit']): CSSProperties => ({
  position: 'absolute',
  top: 0,
  left: 0,
  width: '100%',
  height: '100%',
  objectFit,
  // It isn't dragged, and a long press is one on the box: browsers offer to save or open a picture.
  pointerEvents: 'none',
});
const FITS = {contain: fill('contain'), cover: fill('cover'), stretch: fill('fill')};

/** The library's own component draws each picture three times until it is there. */
export function Picture({source, style, tint, label, fit = 'contain', blur, onLoad, onError}: PictureProps) {
  const {uri, width, height} = source as ImageURISource;
  return (
    <View role={label ? 'img' : undefined} aria-label={label} style={[styles.box, {width, height}, style as object]}>
      {tint ? (
        <View
          style={[
            StyleSheet.absoluteFill,
            {backgroundColor: tint, mask: `url("${uri}") center / contain no-repeat`} as object,
          ]}
        />
      ) : (
        <img
          // Else the picture before it would stay until this one is there: a child would see it beside the next question.
          key={uri}
          src={uri}
          // The box has the label: a text here would be drawn where the picture is missing.
          alt=""
          style={blur ? {...FITS[fit], filter: `blur(${blur}px)`} : FITS[fit]}
          onLoad={({currentTarget: image}) => onLoad?.({width: image.naturalWidth, height: image.naturalHeight})}
          onError={({currentTarget: image}) => {
            // Some browsers draw a sign of their own for a missing picture.
            image.hidden = true;
            onError?.();
          }}
        />
      )}
    </View>
  );
}

export const fetchPicture: FetchPicture = uri =>
  new Promise(resolve => {
    const image = new Image();
    image.onload = () => resolve(true);
    image.onerror = () => resolve(false);
    image.src = uri;
  });

const kept: HTMLImageElement[] = [];

/** A browser fetches each drawing when it is first shown. */
export const keepPicture: KeepPicture = source => {
  const image = new Image();
  image.src = String(source);
  kept.push(image);
};

const styles = StyleSheet.create({box: {overflow: 'hidden'}});
