/** Files the app keeps in a folder of its own. Paths are relative to it, such as `sounds/ding.mp3`. */
export type Files = {
  exists: (path: string) => Promise<boolean>;
  /** Fetches an address into a file. A failed download leaves nothing behind. */
  download: (url: string, path: string, onProgress?: (fraction: number) => void) => Promise<void>;
  /** An address that images, players and uploads take. */
  uri: (path: string) => Promise<string>;
  /** Also takes what `uri` answered. */
  readText: (path: string) => Promise<string>;
  /** Bytes of a file, or of all files under a folder. */
  size: (path: string) => Promise<number>;
  /** Removes a file or a whole folder; a missing one is no error. */
  remove: (path: string) => Promise<void>;
};
