import {WeChatMiniProgramType} from '@/constants/channel/weChat';
import {chain} from '@/localization/catalogue';
import {nativeModule} from '@/platform/native';
import {log} from '@/utils/log';
import {Toast} from '../kit/toast/Toast';

/** Opens a mini program of WeChat, or tells the parent that the phone has no WeChat. */
export function launchMiniProgram({userName = '', path = ''}: {userName?: string; path?: string}) {
  const launch = nativeModule('WeChat')?.launchMiniProgram;
  if (!launch) return void Toast.show(chain.pay.weChatNotInstalled);
  launch({userName, miniProgramType: WeChatMiniProgramType.release, path}).catch(error => log('mini program', error));
}
