/** The length of a recording, such as 9''. Part of a second counts as a whole one. */
export const voiceLengthLabel = (seconds: number) => `${Math.ceil(seconds)}''`;
