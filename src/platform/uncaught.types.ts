/** Hears of every error that nobody caught, until the app ends. */
export type OnUncaught = (listener: (error: unknown) => void) => void;
