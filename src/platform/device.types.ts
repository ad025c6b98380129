export type Locale = {language: string; region?: string};

export type Device = {
  /** A browser counts as Android wherever a request or a rule asks for the platform's name. */
  osName: 'android' | 'ios';
  isIos: boolean;
  isBrowser: boolean;
  isTablet: boolean;
  model: string;
  /** The identifier the maker gives the model, such as iPhone14,2. */
  modelId: string;
  nativeVersion: string;
  /** The name that the phone installed the app under, such as com.example.app. */
  appId: string;
  /** Browsers take long to tell it for the first time. */
  timeZone: () => string;
  /** What the user set in the system, most wanted first. */
  locales: () => Locale[];
};
