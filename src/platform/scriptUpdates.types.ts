export type SyncResult = 'upToDate' | 'installed' | 'failed';

/** Newer scripts for the installed app. Nothing looks for one by itself. */
export type ScriptUpdates = {
  /** Looks for a newer script and fetches it. An installed one runs from the next start on. */
  sync: () => Promise<SyncResult>;
  /** Starts the app anew, with the newest script. */
  restart: () => void;
  /** The update that runs now; none while the app runs the script that it came with. */
  running?: string;
};
