import type {VideoAhead} from './videoAhead.types';

/** Some seconds of a song. */
const BEGINNING_BYTES = 1024 * 1024;

let fetching: AbortController | undefined;

const stop = () => {
  fetching?.abort();
  fetching = undefined;
};

export const videoAhead: VideoAhead = {
  fetch: async uri => {
    stop();
    fetching = new AbortController();
    const {signal} = fetching;
    const headers = {Range: `bytes=0-${BEGINNING_BYTES - 1}`};
    // The browser keeps what has been read, and gives it to the video. Without it the video loads as any other.
    await fetch(uri, {headers, signal})
      .then(beginning => beginning.arrayBuffer())
      .catch(() => undefined);
  },
  stop,
};
