import {useImperativeHandle, useRef} from 'react';
import {View} from 'react-native';
import {WebView as NativeWebView} from 'react-native-webview';
import {isWebAddress, type WebViewProps} from './webView.types';

// What a page posts to its own window reaches the app.
const LINK_TO_APP = 'window.postMessage = text => window.ReactNativeWebView.postMessage(text); true;';

const originOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0] ?? '';

/** A web page inside the app. */
export function WebView({
  ref,
  url,
  style,
  isUncached,
  onMessage,
  onNavigate,
  onScroll,
  onLoad,
  ...failures
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    run: script => view.current?.injectJavaScript(`${script}; true;`),
  }));
  if (!isWebAddress(url)) return null;
  return (
    <NativeWebView
      ref={view}
      source={{uri: url, headers: {'Cache-Control': 'no-cache'}}}
      style={style}
      cacheEnabled={!isUncached}
      bounces={false}
      overScrollMode="never"
      setSupportMultipleWindows={false}
      injectedJavaScriptBeforeContentLoaded={LINK_TO_APP}
      injectedJavaScript={LINK_TO_APP}
      onMessage={({nativeEvent}) => onMessage?.(nativeEvent.data, originOf(nativeEvent.url))}
      onNavigationStateChange={page => onNavigate?.(page)}
      onScroll={({nativeEvent}) => onScroll?.(nativeEvent.contentOffset.y)}
      onLoad={() => onLoad?.()}
      onError={() => failures.onError?.()}
      onHttpError={() => failures.onHttpError?.()}
      renderError={() => <View />}
    />
  );
}
