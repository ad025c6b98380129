import {Picture} from '@/platform/Picture';
import type {PlacedPhoto} from '@/platform/cutPhoto.types';
import type {PictureProps} from '@/platform/picture.types';

type Props = Pick<PictureProps, 'onLoad' | 'onError'> & {
  photo: PlacedPhoto;
  /** While two fingers zoom it. Afterwards its size says so, or it would become blurred. */
  scale?: number;
};

/** A photo as it lies in its box. */
export const PlacedPicture = ({photo: {uri, x, y, width, height, turn}, scale = 1, onLoad, onError}: Props) => (
  <Picture
    source={{uri}}
    style={{
      position: 'absolute',
      left: x - width / 2,
      top: y - height / 2,
      width,
      height,
      transform: [{scale}, {rotate: `${turn}deg`}],
    }}
    onLoad={onLoad}
    onError={onError}
  />
);
