/**
 * The modules of the app's own native side, by the names that phones know them by. A module with a stand-in for the
 * browser has its type in the stand-in's file.
 */
export interface NativeModules {
  Bugly: {startBugly: () => void};
  Orientation: {initOrientation: () => void};
  PushNotification: {getDeviceId: (callback: (error: unknown, id: string) => void) => void};
  SystemSetting: {getVolume: () => Promise<number>};
}

/** What a build has of a module: older ones lack newer functions, a browser those that it can't imitate. */
export type NativeModule<Name extends keyof NativeModules> = Partial<NativeModules[Name]>;
