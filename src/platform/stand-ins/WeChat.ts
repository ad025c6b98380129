import {tellPhone} from '../phoneFrame';

/** WeChat opens beside the app, so the phone frame says what it would show. */
export const WeChat = {
  registerApp: async () => true,
  launchMiniProgram: async ({userName, path}: {userName: string; path: string}) => {
    tellPhone('weChat', `Opens the mini program ${userName} at ${path}`);
    return {errCode: 0};
  },
};
