/** A second that has begun counts. */
export const inStartedSeconds = (seconds: number) => `${Math.ceil(seconds)}''`;
