export const inStartedSeconds = (seconds: number) => `${Math.ceil(seconds)}''`;
