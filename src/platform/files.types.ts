/** What is known of a file before it comes. Anything else is a failed download. */
export type ExpectedFile = {
  bytes?: number;
  /** In hexadecimal digits. */
  sha256?: string;
};

export type TransferOptions = ExpectedFile & {
  /** Told the bytes so far, and all of them where the host says how many. */
  onProgress?: (done: number, total?: number) => void;
  signal?: AbortSignal;
};

/** Files the app keeps in a folder of its own. Paths are relative to it, such as `sounds/ding.mp3`. */
export type Files = {
  exists: (path: string) => Promise<boolean>;
  /**
   * Fetches an address into a file. Only a complete answer with a good status counts; anything else leaves the file as
   * it was. Everybody but `download` of `src/utils/downloads.ts` asks that one, which fetches each file once.
   */
  fetch: (url: string, path: string, options?: TransferOptions) => Promise<void>;
  /** An address that images, players and uploads take. */
  uri: (path: string) => Promise<string>;
  /** What becomes such an address with `FILE_PREFIX` before it. Also takes a path of the phone's native side. */
  localPath: (path: string) => Promise<string>;
  /** Also takes what `uri` and `localPath` answered. */
  readText: (path: string) => Promise<string>;
  /** Bytes of a file, or of all files under a folder. */
  size: (path: string) => Promise<number>;
  /** Removes a file or a whole folder; a missing one is no error. */
  remove: (path: string) => Promise<void>;
};
