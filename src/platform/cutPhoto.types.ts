import type {RefObject} from 'react';
import type {View} from 'react-native';

/** How a photo lies in a box, in units of the screen. It may reach beyond the box, or leave some of it free. */
export type PlacedPhoto = {
  uri: string;
  /** Whole and as large as it can be within these, then scaled and turned about its middle. */
  width: number;
  height: number;
  scale: number;
  /** Clockwise, in degrees. */
  turn: number;
  /** Its middle, from the upper left corner of the box. */
  x: number;
  y: number;
};

export type PhotoBox = {
  /** The drawn box, with nothing in it but the photo. */
  view: RefObject<View | null>;
  width: number;
  height: number;
  /** How many pixels become of a unit where the photo is drawn anew. Phones take those of their screen. */
  pixelsPerUnit?: number;
};

/** A JPEG file of what a box shows of a photo, white where the photo doesn't reach. Fails if that can't be read. */
export type CutPhoto = (photo: PlacedPhoto, box: PhotoBox) => Promise<string>;
