import {act, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {CHANNEL_PAY_EVENT} from '@/constants/channel/payments';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {userModel} from '@/models/user/userModel';
import {onEvent} from '@/utils/events';
import {OverlayHost} from '../../kit/overlay/overlays';
import type {WebPageMessage} from '../../web-page/WebPage';
import {NewPay} from './NewPay';

const SHOP = 'https://www.example.com/campaigns/1';
/** The service's numbers of countries. The app is set to the first one. */
const [USA, KOREA] = [1, 82];

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: jest.fn()})}));
let mockPost: (message: WebPageMessage, origin: string) => void;
jest.mock('../../web-page/WebPage', () => ({
  WebPage: ({onPostMessage}: {onPostMessage: typeof mockPost}) => {
    mockPost = onPostMessage;
    return null;
  },
}));

test.each([
  ['of the app’s region buys', USA, 1],
  ['of another region reads why it can’t buy here', KOREA, 0],
])('a family %s', async (_, countryId, payments) => {
  serve({'GET /s/user': {id: 7, countryId}});
  tokenModel.setToken({access_token: 'a', refresh_token: 'r', expires_in: 7200});
  tokenModel.clearRefreshInterval();
  await userModel.getUserInfo();
  const pay = jest.fn();
  const stop = onEvent(CHANNEL_PAY_EVENT, pay);
  render(
    <>
      <OverlayHost />
      <NewPay url={SHOP} />
    </>,
  );
  await act(async () => mockPost({type: 'payStart', data: {productId: 1}}, SHOP));
  expect(pay).toHaveBeenCalledTimes(payments);
  expect(screen.queryAllByText(chain.message.deniedPurchaseTips)).toHaveLength(1 - payments);
  stop();
});
