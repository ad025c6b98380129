import type {ImageSourcePropType, ImageStyle, StyleProp} from 'react-native';

type PictureSize = {width: number; height: number};

export type PictureProps = {
  source: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
  /** The one colour that the whole drawing gets. */
  tint?: string;
  /** Read aloud in place of the picture. Decoration has none. */
  label?: string;
  /** Whole (`contain`, as usual), cut to the box (`cover`) or stretched to it (`stretch`). */
  fit?: 'contain' | 'cover' | 'stretch';
  /** For a ground behind words, in units of the screen. */
  blur?: number;
  /** The picture is there; tells its own size. */
  onLoad?: (size: PictureSize) => void;
  /** It can't be loaded or shown. */
  onError?: () => void;
};

/** Has a picture from elsewhere at hand, so that it is drawn at once. Answers whether there is one. */
export type FetchPicture = (uri: string) => Promise<boolean>;

/** Has one of the app's drawings at hand for when nothing can be fetched. */
export type KeepPicture = (source: ImageSourcePropType) => void;
