export type StatusBarLook = 'dark' | 'light';

export type StatusBar = {
  /** Dark or light signs, whichever can be read on the page. */
  setLook: (look: StatusBarLook, isAnimated?: boolean) => void;
  setHidden: (hidden: boolean) => void;
};
