import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';

export type WebViewHandle = {
  /** One step back in the page's own history. */
  goBack: () => void;
  run: (script: string) => void;
};

export type ShownPage = {url: string; title: string; canGoBack: boolean};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  /** Another address is loaded as soon as it is given. Only http and https are shown. */
  url: string;
  style?: StyleProp<ViewStyle>;
  /** Keeps nothing of what it loads, for those who are building the page. */
  isUncached?: boolean;
  /** A text that the page posted to its own window. Any page may have sent it; `origin` tells whose it was. */
  onMessage?: (text: string, origin: string) => void;
  /** The page moved on to another address or named itself. */
  onNavigate?: (page: ShownPage) => void;
  /** How far the page is scrolled down. */
  onScroll?: (offset: number) => void;
  onLoad?: () => void;
  /** The page could not be reached, or the phone has ended it. */
  onError?: () => void;
  /** The address answered with an error, or with nothing, instead of the page. Browsers tell only when the server lets them. */
  onHttpError?: () => void;
  /** The page asked for an address that would start another app. */
  onRefuse?: (url: string) => void;
};

/** Other schemes could read files, run scripts or start other apps. */
export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);
