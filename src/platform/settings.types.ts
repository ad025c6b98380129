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
};
