/** Answers true when it has used the press. */
export type BackHandler = () => boolean;

export type Back = {
  /** Registers a handler; the newest is asked first. Returns the way to take it back. */
  onBack: (handler: BackHandler) => () => void;
  /** Leaves the app, as a phone does when back is pressed on its first screen. */
  exitApp: () => void;
};
