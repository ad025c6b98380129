/** Pictures that come with the app; `Picture` draws them. */
declare module '*.svg' {
  const source: import('react-native').ImageSourcePropType;
  export default source;
}

/** The address of a font file for browsers. */
declare module '*.woff2' {
  const address: string;
  export default address;
}
