type Size = {width: number; height: number};

/** The highest that a picture is drawn, in units of the screen: the comment below it stays near. */
const MOST_HEIGHT = 580;

/** How large a picture is drawn where `room` is the most that it may be wide. Small ones keep their size. */
export function fitPicture({width, height}: Size, room: number): Size {
  const scale = Math.min(1, room / width, MOST_HEIGHT / height);
  return {width: width * scale, height: height * scale};
}
