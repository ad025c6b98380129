import {settings} from '@/platform/settings';
import {STATIC_WEB_URL} from '../config';

/** The home page of the service's web site, which WeChat asks for beside the app's id. */
export const WE_CHAT_SITE_PAGE = settings.siteUrl;

/** The page that pays by WeChat where a bill is made by the page itself. */
export const WE_CHAT_URL = `${STATIC_WEB_URL}/sitePage/all-we-chat-pay.html`;
/** How bills name this app, and a payment in WeChat's own app. */
export const WE_CHAT_SOCIAL_TYPE = 'app-parent';
export const WE_CHAT_TRADE_TYPE = 'APP';

export enum WeChatMiniProgramType {
  release,
  dev,
  trail,
}

/** Where a picture goes in WeChat: to a chat or to the moments. */
export enum WeChatScene {
  session = 0,
  timeline = 1,
}

/** What the usage statistics call a share. */
export const WeChatSceneFireBase = {
  [WeChatScene.session]: 'clk_share_friend',
  [WeChatScene.timeline]: 'clk_share_moments',
};
