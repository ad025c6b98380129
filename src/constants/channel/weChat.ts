import {settings} from '@/platform/settings';

export const WE_CHAT_APP_ID = settings.weChatAppId;
/** The home page of the service's web site, which WeChat asks for beside the app's id. */
export const WE_CHAT_SITE_PAGE = settings.siteUrl;

export enum WeChatMiniProgramType {
  release,
  dev,
  trail,
}
