import {WeChatMiniProgramType} from '@/constants/channel/weChat';
import {nativeModule} from '@/platform/native';
import {log} from '@/utils/log';
import {isCampaignAddress} from '@/utils/safeAddress';
import {getParamsFromUrl} from '@/utils/urls';
import {navigateAfresh, navigateByTexts} from './navigation';

const LINK = /^(https?|app|wxx):\/\/([^?\t\n\r\v\f]+)\??(\S*)/;

/**
 * Follows the link of a message: "app" names a screen and its parameters, "wxx" a mini program of WeChat, the others a
 * web page. What is none of these does nothing.
 */
export function onPressMessageTemplateItem(link: string, fromPush: boolean = false) {
  const [, scheme, path, query] = LINK.exec(link) ?? [];
  const params = getParamsFromUrl(link);
  if (scheme === 'app') navigateByTexts(path, params);
  else if (scheme === 'wxx' && !fromPush)
    nativeModule('WeChat')
      ?.launchMiniProgram?.({
        userName: params.appId ?? '',
        miniProgramType: WeChatMiniProgramType.release,
        path: `$${path}?${query}`,
      })
      .catch(error => log('mini program', error));
  else if (scheme?.startsWith('http')) navigateAfresh(isCampaignAddress(link) ? 'PayPage' : 'WebPage', {url: link});
}
