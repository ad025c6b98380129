import {WeChatScene} from '@/constants/channel/weChat';
import {chain} from '@/localization/catalogue';
import * as phone from '@/platform/device';
import * as native from '@/platform/native';
import {shareToWeChat} from './shareToWeChat';

const PICTURE = 'file:///data/poster.png';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['an iPhone', true, PICTURE],
  ['an Android phone', false, '/data/poster.png'],
])('WeChat finds the picture of %s', async (_, isIos, imageUrl) => {
  jest.replaceProperty(phone, 'isIos', isIos);
  const shareLocalImage = jest.fn();
  jest.spyOn(native, 'nativeModule').mockReturnValue({shareLocalImage} as never);
  await shareToWeChat(PICTURE, WeChatScene.session);
  expect(shareLocalImage).toHaveBeenCalledWith({imageUrl, scene: 0});
});

test('a parent without WeChat learns why nothing was shared', async () => {
  jest.spyOn(native, 'nativeModule').mockReturnValue(undefined);
  await expect(shareToWeChat(PICTURE, WeChatScene.session)).rejects.toThrow(chain.pay.weChatNotInstalled);
});
