import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import {useEffect, useImperativeHandle, type ComponentProps} from 'react';
import {reply, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {setCountryByKey} from '@/constants/countries';
import {getExceptionsByCode, loadExceptions} from '@/constants/exceptions';
import {chain} from '@/localization/catalogue';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {userModel} from '@/models/user/userModel';
import type {WebView} from '@/platform/WebView';
import {PasswordEditPage} from './PasswordEditPage';
import {PasswordResetPage} from './PasswordResetPage';
import {RegisterPage} from './RegisterPage';

const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockGoBack})}));

/** The page with the slider puzzle, which the parent solves at once. */
function MockPuzzle({url, ref, onMessage}: ComponentProps<typeof WebView>) {
  const say = (type: string, data?: object) => onMessage?.(JSON.stringify({type, data}), new URL(url!).origin);
  useImperativeHandle(ref, () => ({run: () => say('result', {ticket: 'solved'})}) as never);
  useEffect(() => say('ready'));
  return null;
}
jest.mock('@/platform/WebView', () => ({WebView: MockPuzzle}));

const {placeholder, button, tips} = chain.authenticate;
const PHONE = '138 0013 8000';
const PASSWORD = 'tarvo2026';

/** Types like a browser, which cuts the text to the length of the field. */
function type(field: string, text: string) {
  const input = screen.getByLabelText<HTMLInputElement>(field, {selector: 'input'});
  fireEvent.change(input, {target: {value: input.maxLength > 0 ? text.slice(0, input.maxLength) : text}});
}
const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', {name})));

const PAGES = {
  reset: {page: <PasswordResetPage />, password: placeholder.newPassword, send: button.reset},
  edit: {page: <PasswordEditPage />, password: placeholder.newPassword, send: button.reset},
  register: {page: <RegisterPage />, password: placeholder.password, send: button.register},
};

/** Opens a page for the family that has this account, and fills in what the page asks for. */
async function fill(
  name: keyof typeof PAGES,
  region: string,
  account: string,
  code: string,
  secret = PASSWORD,
  agrees = true,
) {
  mockGoBack.mockClear();
  setCountryByKey(region);
  signIn();
  const owner = account.includes('@') ? {email: account} : {mobile: account};
  const exchange = serve({'GET /s/user': {id: 1, ...owner}, 'POST /*': {}});
  await userModel.getUserInfo();
  exchange.mockClear();
  const {page, password, send} = PAGES[name];
  render(<OverlayHost>{page}</OverlayHost>);
  if (name !== 'edit') type(region === 'CN' && name === 'reset' ? placeholder.mobile : placeholder.hybrid, account);
  await press(placeholder.countdown);
  type(placeholder.code, code);
  type(password, secret);
  if (!agrees) fireEvent.click(screen.getByRole('checkbox'));
  await press(send);
  return exchange.mock.calls.map(([{url, body}]) => [url.replace(/.*\/s\/user/, ''), body]);
}
const toast = jest.spyOn(Toast, 'show').mockImplementation();
beforeEach(() => void jest.spyOn(tarvoAnalytic, 'sendAnalyticsEvent').mockReturnValue());

const MAIL = 'mei.lin@example.com';

test.each<[string, Parameters<typeof fill>, [string, object], [string, object]]>([
  [
    'a forgotten password by phone',
    ['reset', 'CN', PHONE, '0123'],
    ['/sms/password', {mobile: '8613800138000', countryId: 0}],
    ['/password/reset', {mobile: '8613800138000', countryId: 0, smsCode: '0123'}],
  ],
  [
    'a forgotten password by e-mail',
    ['reset', 'KR', MAIL, '012345'],
    ['/password/email/request', {email: MAIL}],
    ['/password/email/reset', {email: MAIL, code: '012345'}],
  ],
  [
    'its own password by phone',
    ['edit', 'CN', '13800138000', '0123'],
    ['/sms/password/byUser', {}],
    ['/password/reset/byUser', {smsCode: '0123'}],
  ],
  [
    'its own password by e-mail',
    ['edit', 'KR', MAIL, '012345'],
    ['/password/email/request/byUser', {}],
    ['/password/email/reset/byUser', {code: '012345'}],
  ],
  [
    'the password of a new account by phone',
    ['register', 'KR', '010-1234-5678', '0123'],
    ['/sms/v3/login', {mobile: '8201012345678', countryId: 82, ticket: 'solved'}],
    ['/login/sms', {mobile: '8201012345678', countryId: 82, smsCode: '0123', force: 1}],
  ],
])('a family sets %s, and is told so', async (_, given, [askedAt, asked], [sentTo, sent]) => {
  expect(await fill(...given)).toEqual([
    [askedAt, expect.objectContaining(asked)],
    [sentTo, expect.objectContaining({...sent, password: PASSWORD})],
  ]);
  if (given[0] === 'reset') expect(toast.mock.lastCall).toEqual([tips.editPasswordSuccess]);
  else {
    await screen.findByText(given[0] === 'register' ? tips.registerSuccess : tips.editPasswordSuccess);
    await press(chain.common.confirm);
  }
  await waitFor(() => expect(mockGoBack).toHaveBeenCalledTimes(1));
});

test.each<[string, Parameters<typeof fill>, string]>([
  ['forgotten password without a code', ['reset', 'CN', PHONE, ''], placeholder.code],
  ['forgotten password of half a number', ['reset', 'CN', '1380013', '0123'], chain.error.invalidMobile],
  ['new password that is too short', ['edit', 'CN', '13800138000', '0123', 'tarvo'], chain.error.invalidPassword],
  ['new account without the agreement', ['register', 'KR', MAIL, '012345', PASSWORD, false], tips.privacy],
  ['new account whose code lacks a digit', ['register', 'KR', MAIL, '01234'], chain.error.invalidMailVerify],
])('a %s isn’t sent, and the page says why', async (_, given, fault) => {
  const sent = await fill(...given);
  expect(toast.mock.lastCall).toEqual([fault]);
  expect(sent.filter(([, body]) => 'password' in (body as object))).toEqual([]);
});

test('a family reads that its number is refused, and can ask for a code again at once', async () => {
  await loadExceptions();
  setCountryByKey('KR');
  const ask = jest.fn(() => reply(422, {mobile: ['validation.phone']}));
  serve({'POST /sms/v3/login': ask});
  render(<OverlayHost>{PAGES.register.page}</OverlayHost>);
  type(placeholder.hybrid, '010-1234-5678');
  await press(placeholder.countdown);
  expect(toast.mock.lastCall).toEqual([getExceptionsByCode('validation.phone')]);
  await press(placeholder.countdown);
  expect(ask).toHaveBeenCalledTimes(2);
});
