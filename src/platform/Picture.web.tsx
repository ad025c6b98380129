import {useRef} from 'react';
import {Image} from 'react-native';
import type {KeepPicture, PictureProps} from './picture.types';

export function Picture({source, style, label, fit = 'contain', onLoad, onError}: PictureProps) {
  const view = useRef<Image>(null);
  // The event comes once the picture is decoded. Photos take a while for that, and by then it has lost its target.
  const tellSize = () => {
    const box = view.current as unknown as HTMLElement | null;
    const image = box?.querySelector('img');
    const tell = () => image && onLoad?.({width: image.naturalWidth, height: image.naturalHeight});
    if (image?.complete) tell();
    else if (image) image.addEventListener('load', tell, {once: true});
    // A picture that the browser has at hand comes before it is drawn.
    else if (box) requestAnimationFrame(tellSize);
  };
  return (
    <Image
      ref={view}
      source={source}
      style={style}
      resizeMode={fit}
      accessibilityLabel={label}
      onLoad={onLoad && tellSize}
      onError={onError && (() => onError())}
    />
  );
}

const kept: HTMLImageElement[] = [];

/** A browser fetches each drawing when it is first shown. */
export const keepPicture: KeepPicture = source => {
  const image = new window.Image();
  image.src = String(source);
  kept.push(image);
};
