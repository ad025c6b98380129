import {useCallback, useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {IS_DEV} from '@/constants/config';
import {EVENT_PAGE_SCROLL} from '@/constants/events';
import {WebView} from '@/platform/WebView';
import {isWebAddress, type ShownPage, type WebViewHandle} from '@/platform/webView.types';
import {msSince, thisMoment, type Moment} from '@/utils/clock';
import {getTimeStamp} from '@/utils/dates';
import {emitEvent} from '@/utils/events';
import {log} from '@/utils/log';
import {isTrustedPage} from '@/utils/safeAddress';
import {getParamsFromUrl, getUrlSymbol} from '@/utils/urls';
import {BasePage} from '../kit/base-page/BasePage';
import {useBackHandler} from '../kit/hooks/useBackHandler';
import {useIsInFront, useScreenFocus} from '../kit/hooks/useScreenFocus';
import {LoadingLayer} from '../kit/loading/LoadingLayer';
import {NAV_BAR_HEIGHT, NavBarType, type NavBarProps} from '../kit/nav-bar/NavBar';
import {NetworkErrorPage} from '../kit/network-error-page/NetworkErrorPage';
import {createStyle, toSceneScale} from '../kit/style/createStyle';
import {theme} from '../kit/theme/theme';

/** What a page tells the app, as a JSON text posted to its own window. */
export type WebPageMessage = {
  /** "pageInfo" names the page: `data.title`. Other kinds belong to the page and the screen that shows it. */
  type?: string;
  /** "webView" and "webPage" open `params.url` on top. */
  page?: string;
  params?: Record<string, unknown>;
  data?: Record<string, unknown>;
};

type WebPageProps = {
  url: string;
  /** Wins over every title that the page gives itself. */
  title?: string;
  /** Lies behind both bars, whose signs are white then. */
  navBarColor?: string;
  /** The name under which the page reports its scrolling. */
  pageName?: string;
  /** Takes the page's messages in place of this screen. Any page may have sent them; `origin` tells whose it was. */
  onPostMessage?: (message: WebPageMessage, origin: string) => void;
  /** Comes with the page. */
  rightButton?: NavBarProps['rightButton'];
  /** Loads the address letter by letter as it is given. */
  isExact?: boolean;
  /** The phone's own back button closes the screen; the one in the bar steps back in the page first. */
  closesAtOnce?: boolean;
};

const withParameter = (url: string, parameter: string) => `${url}${getUrlSymbol(url)}${parameter}`;

/** Pages on top of one another scroll under names of their own. */
const nextPageName = (name: string) => `webPage${Number(/^webPage(\d+)$/.exec(name)?.[1] ?? 1) + 1}`;

/**
 * Foreign hosts that have a page open on top of one of theirs. Until the family has come back from it they open no
 * other: a page that opens itself would go on without end, faster than anybody can go back.
 */
const openers = new Set<string>();

/** A page that leads on by itself does so again after each step back: two pages load so soon, where one was asked for. */
const LEADS_ON_MS = 3000;

type LoadState = 'loading' | 'shown' | 'failed';

/** A page that has not come by then may still do so, but nobody has to wait for it. */
const PATIENCE_MS = 15_000;

/** A page of the web inside the app. `topBar=1` in its address lays the bar over it. */
export function WebPage({
  url,
  title,
  navBarColor,
  pageName = 'webPage',
  onPostMessage,
  rightButton,
  isExact = false,
  closesAtOnce = false,
}: WebPageProps) {
  const {push, goBack} = usePageNavigation();
  const isInFront = useIsInFront();
  const {top} = useSafeAreaInsets();
  const view = useRef<WebViewHandle>(null);
  // The page leaves as much room at its top as a bar over it covers.
  const topHeight = `topHeight=${toSceneScale(NAV_BAR_HEIGHT) + top}`;
  const open = () => ({url, address: isExact ? url : withParameter(url, topHeight)});
  const [asked, setAsked] = useState(open);
  const [state, setState] = useState<LoadState>('loading');
  const [hasShown, setHasShown] = useState(false);
  const [page, setPage] = useState<ShownPage>({url, title: '', canGoBack: false});
  const [announcedTitle, setAnnouncedTitle] = useState('');

  if (asked.url !== url) {
    setAsked(open());
    setState('loading');
  }
  const isRefused = !isWebAddress(url);
  useEffect(() => {
    if (isRefused) log('webPage error=', 'not a web address', url);
  }, [isRefused, url]);

  const isLoading = !isRefused && state === 'loading';
  useEffect(() => {
    if (!isLoading) return undefined;
    const limit = setTimeout(setState, PATIENCE_MS, 'failed');
    return () => clearTimeout(limit);
  }, [isLoading, asked]);

  const {topBar, navBarType} = getParamsFromUrl(page.url);
  const isTopBar = topBar === '1';
  const isFloating = isTopBar && hasShown;
  const isInverse = isFloating || Boolean(navBarColor);

  const reportScroll = (offset: number) => emitEvent(EVENT_PAGE_SCROLL, {offset, name: pageName});

  const navigated = (next: ShownPage) => {
    // After the bar has heard of the new address.
    if (next.url !== page.url) setTimeout(reportScroll, 0, 0);
    const hasTitle = next.title !== '' && !next.title.startsWith('http');
    setPage({url: next.url, canGoBack: next.canGoBack, title: hasTitle ? next.title : page.title});
  };

  const openedBy = useRef('');
  const cameBack = useCallback(() => void openers.delete(openedBy.current), []);
  useScreenFocus(cameBack);
  useEffect(() => cameBack, [cameBack]);
  const openOnTop = (address: unknown, origin: string) => {
    if (!isInFront()) return;
    if (typeof address !== 'string' || !isWebAddress(address))
      return log('webPage error=', 'not a web address', address);
    if (!isTrustedPage(origin)) {
      if (openers.has(origin)) return log('webPage error=', 'opens page upon page', origin);
      openers.add(origin);
      openedBy.current = origin;
    }
    push('WebPage2', {url: address, pageName: nextPageName(pageName)});
  };

  const arrive = () => {
    setState('shown');
    setHasShown(true);
  };

  const hear = (text: string, origin: string) => {
    log('web page post message=', text);
    // A page that speaks is there, whatever the phone says of its loading.
    arrive();
    if (!text || text === 'undefined') return;
    try {
      const {type, page: asksFor, params, data}: WebPageMessage = JSON.parse(text);
      if (type === 'pageInfo' && data?.title) setAnnouncedTitle(String(data.title));
      if (onPostMessage) onPostMessage({type, page: asksFor, params, data}, origin);
      else if (asksFor === 'webView' || asksFor === 'webPage') openOnTop(params?.url, origin);
    } catch (error) {
      log('webPage error=', error);
    }
  };

  const lastStep = useRef<{at: Moment; loads: number}>(undefined);
  const countLoad = () => {
    if (lastStep.current && msSince(lastStep.current.at) < LEADS_ON_MS) lastStep.current.loads += 1;
  };

  const back = () => {
    const leadsOn = lastStep.current && lastStep.current.loads > 1;
    if (!page.canGoBack || !view.current || leadsOn) {
      goBack();
      return;
    }
    lastStep.current = {at: thisMoment(), loads: 0};
    view.current.goBack();
    setPage({...page, canGoBack: false});
    if (state === 'failed') setState('loading');
  };
  useBackHandler(() => {
    if (!closesAtOnce) back();
    return !closesAtOnce;
  });

  const retry = () => {
    setAsked({url, address: withParameter(asked.address, `t=${getTimeStamp()}`)});
    setState('loading');
  };

  return (
    <BasePage
      showContent
      navBarProps={{
        title: title || announcedTitle || page.title,
        inverse: isInverse,
        backgroundColor: navBarColor,
        navBarType: navBarType === NavBarType.opacity ? navBarType : undefined,
        fixedData: isFloating ? {pageName} : undefined,
        onLeftPress: back,
        rightButton: hasShown ? rightButton : undefined,
      }}
      statusBarProps={{barStyle: isInverse ? 'light-content' : 'dark-content'}}>
      <WebView
        ref={view}
        url={asked.address}
        style={styles.page}
        isUncached={IS_DEV}
        onMessage={hear}
        onNavigate={navigated}
        onScroll={offset => isTopBar && reportScroll(offset)}
        onLoad={() => {
          countLoad();
          arrive();
        }}
        onError={() => setState('failed')}
        onHttpError={() => setState('failed')}
        onRefuse={address => log('webPage error=', 'not a web address', address)}
      />
      {(isRefused || state === 'failed') && (
        <View style={[StyleSheet.absoluteFill, styles.failure]}>
          <NetworkErrorPage onFetchData={retry} />
        </View>
      )}
      <LoadingLayer animating={isLoading} />
    </BasePage>
  );
}

const styles = createStyle({
  page: {flex: 1, backgroundColor: theme.fill_base},
  failure: {backgroundColor: theme.fill_base},
});
