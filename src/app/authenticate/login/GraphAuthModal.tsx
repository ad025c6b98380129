import {useRef} from 'react';
import {useBackHandler} from '@/app/components/hooks/useBackHandler';
import {mountOverlay} from '@/app/components/overlay/overlays';
import {createStyle} from '@/app/components/style/createStyle';
import {STATIC_URL} from '@/constants/config';
import {GRAPH_AUTH_APP_ID} from '@/constants/partners';
import {WebView} from '@/platform/WebView';
import type {WebViewHandle} from '@/platform/webView.types';
import {log} from '@/utils/log';

type Callbacks = {
  /** Gets what the page gave for the solved puzzle; the request for a code passes it on unread. */
  onSuccess?: (result: object) => void;
  onFail?: (data: unknown) => void;
  onError?: (data?: unknown) => void;
  onClose?: () => void;
};

const page = {captchaId: GRAPH_AUTH_APP_ID, protocol: 'https://'};
const url = `${STATIC_URL}/graph-auth-web/index.html?data=${encodeURIComponent(JSON.stringify(page))}`;

function GraphAuthView({onSuccess, onFail, onError, onClose, onHide}: Callbacks & {onHide: () => void}) {
  const view = useRef<WebViewHandle>(null);
  const isReady = useRef(false);
  const close = () => {
    onClose?.();
    onHide();
  };
  const fail = (data?: unknown) => {
    log('onMessage error=', data);
    onError?.(data);
    onHide();
  };
  useBackHandler(() => {
    close();
    return true;
  });

  const hear = (text: string, origin: string) => {
    // The puzzle may lead on to other pages; none of them speaks for it.
    if (!url.startsWith(`${origin}/`)) return;
    let message: {type?: string; data?: unknown} | null;
    try {
      message = JSON.parse(text);
    } catch {
      return fail('onMessage json parse error');
    }
    const {type, data} = message ?? {};
    if (type === 'ready' && !isReady.current) {
      isReady.current = true;
      view.current?.run('window.captchaObj.showCaptcha()');
    }
    if (type === 'fail') onFail?.(data);
    if (type === 'error') fail(data);
    if (type === 'close') close();
    if (type === 'result') {
      onSuccess?.(data as object);
      onHide();
    }
  };
  // A page that does not load would leave an invisible layer over the app.
  return <WebView ref={view} url={url} style={styles.page} onMessage={hear} onError={() => fail('not loaded')} />;
}

/** The slider puzzle that stands before a code by SMS. */
export const GraphAuthModal = {
  show: (callbacks: Callbacks) => {
    const overlay = mountOverlay(<GraphAuthView {...callbacks} onHide={() => overlay.destroy()} />);
  },
};

const styles = createStyle({page: {flex: 1, zIndex: 99, backgroundColor: 'transparent'}});
