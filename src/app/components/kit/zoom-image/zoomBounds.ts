export type Size = {width: number; height: number};
export type Point = {x: number; y: number};

/** The size at which a picture just fits the window. */
export function fitted(picture: Size, window: Size, ratio: number): Size {
  const factor = Math.min(window.width / picture.width, window.height / picture.height) * ratio;
  return {width: picture.width * factor, height: picture.height * factor};
}

const limited = (value: number, shown: number, room: number, zoom: number) => {
  const reach = Math.max(0, (shown * zoom - room) / 2 / zoom);
  return Math.min(reach, Math.max(-reach, value));
};

/**
 * The nearest offset at which no edge of the picture comes inside the window; along a side that fits, the picture stays
 * in the middle. Offsets are measured in the zoomed picture's own units.
 */
export const within = ({x, y}: Point, shown: Size, window: Size, zoom: number): Point => ({
  x: limited(x, shown.width, window.width, zoom),
  y: limited(y, shown.height, window.height, zoom),
});
