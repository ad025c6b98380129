/** What a piece of homework is answered with. */
export const HOMEWORK_TYPE_TEXT = 1;
export const HOMEWORK_TYPE_IMAGE = 2;
export const HOMEWORK_TYPE_VIDEO = 3;
export const HOMEWORK_TYPE_VOICE = 4;

export const HOMEWORK_TYPE = {
  text: HOMEWORK_TYPE_TEXT,
  image: HOMEWORK_TYPE_IMAGE,
  video: HOMEWORK_TYPE_VIDEO,
  record: HOMEWORK_TYPE_VOICE,
} as const;
