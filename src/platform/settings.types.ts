/**
 * What differs from one deployment to the next lies in `settings/`, one file for each feature: `settingsOf(file)` gives
 * what holds here. Whoever serves the browser build may overrule each by its name, which no second file uses.
 */
export type SettingsOf = <File extends object>(file: File) => File;

/** The service itself. */
export type Settings = {
  apiRoot: string;
  chatRoot: string;
  resourceUrl: string;
  staticUrl: string;
  recognizeUrl: string;
  recognizeUploadUrl: string;
  recognizeLogUrl: string;
  /** Origins that count as safe although they don't speak https: a service on the developer's own machine. */
  trustedOrigins: string[];
  /** Hosts whose pages may be handed the parent's access token. */
  tokenHosts: string[];
  /** A build for developers: all subjects, no automatic updates, no crash reports. */
  isDev: boolean;
  /** Where crashes are reported to: https://publicKey@host:port/project. Empty for nowhere. */
  crashReportUrl: string;
  /** The home page of the service's web site. Its campaign pages sell courses. */
  siteUrl: string;
  /** Shows a document that a browser cannot; the document's address follows as `url`. */
  filePreviewUrl: string;
};
