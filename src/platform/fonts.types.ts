export type Fonts = {
  /** A family as a style takes it. */
  toFontFamily: (name: string) => string;
};
