/** Tells when the software keyboard has come, with its height, or gone. Returns the way to stop listening. */
export type OnKeyboard = (listener: (isShown: boolean, height?: number) => void) => () => void;
