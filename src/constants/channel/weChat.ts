import {settings} from '@/platform/settings';

/** The home page of the service's web site, which WeChat asks for beside the app's id. */
export const WE_CHAT_SITE_PAGE = settings.siteUrl;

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
