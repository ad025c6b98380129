const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** Seconds as minutes and seconds, such as 04:09. Beyond an hour the minutes run on: 75:00. */
export const timeLabel = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
