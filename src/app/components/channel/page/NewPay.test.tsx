import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {reply, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import type {ComponentProps} from 'react';
import {CHANNEL_PAY_EVENT} from '@/constants/channel/payments';
import {setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {userModel} from '@/models/user/userModel';
import {WeChat} from '@/platform/stand-ins/WeChat';
import {nowSeconds} from '@/utils/dates';
import {onEvent} from '@/utils/events';
import {OverlayHost} from '../../kit/overlay/overlays';
import type {WebPage, WebPageMessage} from '../../web-page/WebPage';
import {NewPay} from './NewPay';

const SHOP = 'https://www.example.com/campaigns/1';
/** The service's numbers of countries. The app is set to the first one. */
const [USA, KOREA, CHINA] = [1, 82, 86];

const [mockNavigate, mockPush] = [jest.fn(), jest.fn()];
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({goBack: jest.fn(), navigate: mockNavigate, push: mockPush}),
}));
let mockPost: (message: WebPageMessage, origin: string) => void;
let mockUrl = '';
jest.mock('../../web-page/WebPage', () => ({
  WebPage: ({url, onPostMessage, rightButton}: ComponentProps<typeof WebPage>) => {
    mockPost = onPostMessage!;
    mockUrl = url;
    return rightButton ? <button onClick={(rightButton as {onPress: () => void}).onPress} /> : null;
  },
}));

test.each([
  ['of the app’s region buys', USA, 1],
  ['of another region reads why it can’t buy here', KOREA, 0],
])('a family %s', async (_, countryId, payments) => {
  serve({'GET /s/user': {id: 7, countryId}});
  signIn();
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

test.each([
  [
    'opens again with a new sign-in',
    {access_token: 'new', refresh_token: 'r', expires_in: 7200},
    /token=new&step=2$/,
    [],
  ],
  ['leads to the sign-in page when it can’t be renewed', reply(401), /^((?!token=).)*step=2$/, [['LoginPage']]],
])('a page that sells lessons, and whose sign-in the service has refused, %s', async (_, renewal, url, pages) => {
  mockNavigate.mockClear();
  serve({'POST /s/user/refresh': renewal});
  tokenModel.syncToken({access_token: 'old', refresh_token: 'old', expires_in: nowSeconds() + 7200});
  render(<NewPay url={SHOP} />);
  act(() => mockPost({type: 'login', data: {urlQuery: 'step=2'}}, SHOP));
  await waitFor(() => expect([mockUrl, mockNavigate.mock.calls]).toEqual([expect.stringMatching(url), pages]));
});

test('friends get the address of an offer without the parent’s sign-in, and the chat names its subject', async () => {
  setCountryByKey('CN');
  serve({'GET /s/user': {id: 7, countryId: CHINA, shareFlag: 'f7'}});
  tokenModel.setToken({access_token: 'secret', refresh_token: 'r', expires_in: 7200});
  tokenModel.clearRefreshInterval();
  await userModel.getUserInfo();
  const share = jest.spyOn(WeChat, 'shareWebpage').mockResolvedValue(undefined as never);
  render(<NewPay url={`${SHOP}?cid=3&_c=spring`} />);
  const post = (type: string, data: WebPageMessage['data']) => act(async () => mockPost({type, data}, SHOP));
  await post('pageInfo', {shareTitle: 'Sixty lessons'});
  fireEvent.click(screen.getByRole('button'));
  await post('shareUrl', {url: `${SHOP}?poster=1`});
  fireEvent.click(screen.getByRole('button'));
  expect(share.mock.calls.map(([{title, webpageUrl}]) => [title, webpageUrl])).toEqual([
    ['Sixty lessons', `${SHOP}?cid=3&_c=spring&_r=f7`],
    ['Sixty lessons', `${SHOP}?poster=1`],
  ]);
  await post('payService', {appId: APP_IDS.ART});
  expect(mockPush.mock.lastCall).toEqual([
    'CustomerServiceChatPage',
    expect.objectContaining({content: expect.stringMatching(/^美术/)}),
  ]);
});
