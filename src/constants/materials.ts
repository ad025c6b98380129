import type {TextKey} from '@/localization/catalogue';

/** What stands on a page of a lesson's material. */
export enum PluginId {
  Image = 1,
  Text = 2,
  Sound = 3,
  Container = 16,
  VideoPlayer = 21,
}

/** What a lesson's material is made for. */
export enum MaterialTypeId {
  Chant = 654,
  PictureBook = 656,
  Video = 657,
  /** A text to read. */
  ErrorChecking = 711,
}

export const MATERIAL_NAMES: Record<MaterialTypeId, TextKey> = {
  [MaterialTypeId.Chant]: 'lesson.reach.song',
  [MaterialTypeId.PictureBook]: 'lesson.reach.book',
  [MaterialTypeId.Video]: 'lesson.reach.video',
  [MaterialTypeId.ErrorChecking]: 'lesson.reach.essay',
};

/** The units in which the pages of materials are laid out. */
export const DEFAULT_PAGE_SIZE = {width: 2060, height: 1166};

/** The pages were drawn on a wider ground, whose left edge is cut off. What stands in a container counts from there. */
export const OFFSET_X = 282;
