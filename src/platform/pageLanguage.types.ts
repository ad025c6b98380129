export type PageLanguage = {
  /** Tells the page its language. A browser chooses letter forms by it: Chinese and Japanese ones differ. */
  set: (language: string) => void;
};
