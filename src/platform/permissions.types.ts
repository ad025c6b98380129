/**
 * `denied` means that the system may still ask, `blocked` that only its settings can change it, `limited` that the
 * family chose a few photos only.
 */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

/** What a permission is called on each kind of phone. Where it has no name, nobody has to ask. */
export type Permission = {
  android?: `android.permission.${string}`;
  ios?: 'camera' | 'microphone' | 'calendars' | 'photoLibrary';
};

export type Permissions = {
  /** Android's API level, which decides what an app has to ask for. */
  androidLevel: number;
  check: (permission: Permission) => Promise<PermissionStatus>;
  /** Whether the phone shows the app's messages. Not every phone has a permission for that. */
  canNotify: () => Promise<boolean>;
  /** Lets the system ask, once for all of them, and tells the answers in the same order. */
  request: (...permissions: Permission[]) => Promise<PermissionStatus[]>;
  /** Opens the app's page in the system's settings. */
  openSettings: () => void;
};
