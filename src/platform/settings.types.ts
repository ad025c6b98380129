/** What differs from one deployment to the next. */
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
  /**
   * The service that sends newer scripts to installed apps, and the certificate file that these must be signed for.
   * Without an address there are none.
   */
  scriptUpdates: {url: string; certificate: string};
  /** Where crashes are reported to: https://publicKey@host:port/project. Empty for nowhere. */
  crashReportUrl: string;
  /** The home page of the service's web site. Its campaign pages sell courses. */
  siteUrl: string;
  /** Shows a document that a browser cannot; the document's address follows as `url`. */
  filePreviewUrl: string;
  /** The id under which WeChat knows this app. */
  weChatAppId: string;
  /** The id under which vivo's store knows this app. */
  vivoAppId: string;
  /** The app's page in the store of Google. */
  googlePlayUrl: string;
  /** The id under which the slider puzzle knows this app. */
  captchaId: string;
  /** The telephone number that families call. */
  hotline: string;
  contactEmail: string;
  kakaoLine: string;
  /** The assistant teacher whom families of piano students can add in WeChat. */
  teacherWeChat: string;
  /** What the QR code of the service's WeChat account leads to. */
  serviceAccountUrl: string;
  /** The films that show a family how to attend a class. */
  guideVideos: {zh: string; ja: string; en: string};
  /** Where families write to, by region. */
  serviceEmails: {china: string; korea: string; japan: string; international: string};
};
