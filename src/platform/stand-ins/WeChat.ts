import {onPhone, tellPhone} from '../phoneFrame';

/** What WeChat shows in front of the app; `accept` names its main button. */
export type WeChatScreen = {title: string; text?: string; picture?: string; accept: string};

/**
 * WeChat is another app, so the phone frame draws it and lets one accept or cancel. Where there is no frame, the family
 * accepts everything.
 */
const open = (screen: WeChatScreen) =>
  new Promise<boolean>(resolve => {
    const stop = onPhone<boolean>('weChat', isAccepted => {
      stop();
      resolve(isAccepted);
    });
    if (tellPhone('weChat', screen)) return;
    stop();
    resolve(true);
  });

export const WeChat = {
  registerApp: async () => true,
  launchMiniProgram: async ({userName, path}: {userName: string; path: string}) => {
    await open({title: 'Mini program', text: `${userName}\n${path}`, accept: 'Done'});
    return {errCode: 0};
  },
  /** Scene 0 is a chat, 1 the moments. */
  shareLocalImage: async ({imageUrl, scene}: {imageUrl: string; scene: number}) => {
    const title = scene === 0 ? 'Send to a chat' : 'Post to the moments';
    if (!(await open({title, picture: imageUrl, accept: 'Send'}))) throw new Error('已取消分享');
    return {errCode: 0};
  },
};
