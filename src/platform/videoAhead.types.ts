/**
 * Fetches the beginning of the video that is likely to be played next, so that it starts at once. No picture of it is
 * decoded, and only the newest is fetched.
 */
export type VideoAhead = {
  fetch: (uri: string) => void;
  /** Nothing follows any more. */
  stop: () => void;
};
