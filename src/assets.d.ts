/** Pictures that come with the app; `Picture` draws them. */
declare module '*.svg' {
  const source: import('react-native').ImageSourcePropType;
  export default source;
}

/** A font file: a number on phones, an address in the browser. */
declare module '*.ttf' {
  const source: number | string;
  export default source;
}
