import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import * as navigation from '@/app/navigation/navigate';
import {getCountry, setCountryByKey} from '@/constants/countries';
import {chain, t} from '@/localization/catalogue';
import {passportModel} from '@/models/passport/passportModel';
import {tokenModel} from '@/models/passport/tokenModel';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {LoginPage} from './LoginPage';

const mockPages = {goBack: jest.fn(), navigate: jest.fn()};
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => mockPages}));
jest.mock('@/app/components/sign-in/agreement-and-policy/AgreementAndPolicyModal', () => ({
  AgreementAndPolicyModal: () => null,
}));

// The parent solves the slider puzzle at once.
jest.mock('./login/GraphAuthModal', () => ({
  GraphAuthModal: {show: ({onSuccess}: {onSuccess: (result: object) => void}) => onSuccess({})},
}));

const {placeholder, button, tips, voiceVerify} = chain.authenticate;
const PASSWORD = 'tarvo2026';

const fieldOf = (name: string) => screen.getByLabelText<HTMLInputElement>(name, {selector: 'input'});
const type = (name: string, text: string) => fireEvent.change(fieldOf(name), {target: {value: text}});
const press = (name: string) => act(async () => void fireEvent.click(screen.getByRole('button', {name})));

/** Chooses a region in the list, which opens and closes slowly. */
async function choose(region: string) {
  const wait = () => act(() => jest.advanceTimersByTimeAsync(1000));
  await press(t(getCountry().name));
  await wait();
  fireEvent.click(screen.getByRole('radio', {name: region}));
  await wait();
}

const toast = jest.spyOn(Toast, 'show').mockImplementation();
beforeEach(() => {
  jest.useFakeTimers();
  localStorage.clear();
  mockPages.goBack.mockClear();
  jest.spyOn(tarvoAnalytic, 'sendAnalyticsEvent').mockReturnValue();
  setCountryByKey('CN');
});
afterEach(() => tokenModel.clearRefreshInterval());

test('a family from Korea picks its region, signs in by phone number and finds that filled in the next time', async () => {
  const exchange = serve({
    'POST /login': {access_token: 'a', refresh_token: 'r', expires_in: 7200},
    'GET /logout': {},
  });
  const {unmount} = render(<LoginPage />, {wrapper: OverlayHost});
  await choose(chain.country.kr);
  type(placeholder.hybrid, '010-1234-5678');
  fireEvent.click(screen.getByText(button.forgetPassword));
  expect(mockPages.navigate.mock.lastCall).toEqual(['PasswordResetPage', {account: '01012345678'}]);
  type(placeholder.password, PASSWORD);
  fireEvent.click(screen.getByRole('checkbox'));
  await press(button.login);
  expect(exchange.mock.calls.map(([{url, query}]) => [url.split('/user').at(-1), query])).toEqual([
    ['/login', expect.objectContaining({mobile: '8201012345678', password: PASSWORD, countryId: 82, force: 0})],
  ]);
  expect(mockPages.goBack).toHaveBeenCalled();
  unmount();
  expect(getCountry().country).toBe('KR');

  await passportModel.logout();
  render(<LoginPage />, {wrapper: OverlayHost});
  expect(fieldOf(placeholder.hybrid).value).toBe('01012345678');
});

test('a family that only looks at another region keeps its own', async () => {
  const {unmount} = render(<LoginPage />, {wrapper: OverlayHost});
  await choose(chain.country.cn);
  screen.getByText(button.codeLogin);
  await choose(chain.country.kr);
  unmount();
  expect(getCountry().country).toBe('CN');
});

test('a family whose sign-in ends only after it has left the page gets the region that it chose', async () => {
  let answer = () => {};
  const answered = new Promise<void>(resolve => (answer = resolve));
  serve({'POST /login': () => answered.then(() => ({access_token: 'a', refresh_token: 'r', expires_in: 7200}))});
  const {unmount} = render(<LoginPage />, {wrapper: OverlayHost});
  await choose(chain.country.kr);
  type(placeholder.hybrid, '010-1234-5678');
  type(placeholder.password, PASSWORD);
  fireEvent.click(screen.getByRole('checkbox'));
  await press(button.login);
  unmount();
  expect(getCountry().country).toBe('CN');
  answer();
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(getCountry().country).toBe('KR');
});

test('a sign-in by password says what is missing or wrong before anything is sent', async () => {
  const exchange = serve({}).mockClear();
  render(<LoginPage />, {wrapper: OverlayHost});
  const toPassword = () => fireEvent.click(screen.getByText(button.passwordLogin));
  const faultAfter = async (change: () => void) => {
    toast.mockClear();
    change();
    await press(button.login);
    return toast.mock.calls.map(([text]) => text);
  };
  toPassword();
  expect([
    await faultAfter(() => undefined),
    await faultAfter(() => type(placeholder.mobile, '2380013800')),
    await faultAfter(() => type(placeholder.password, 'tarvo')),
    await faultAfter(() => fireEvent.click(screen.getByRole('checkbox'))),
    await faultAfter(() => type(placeholder.mobile, '13800138000')),
  ]).toEqual([
    [placeholder.mobile],
    [placeholder.password],
    [tips.privacy],
    [chain.error.invalidMobile],
    [chain.error.invalidPassword],
  ]);
  // The other form clears the password, so it must not count any more.
  fireEvent.click(screen.getByText(button.codeLogin));
  toPassword();
  expect(await faultAfter(() => undefined)).toEqual([placeholder.password]);
  expect(exchange).not.toHaveBeenCalled();
});

test('a password is hidden until the parent wants to see it, and can be set anew if it is forgotten', () => {
  render(<LoginPage />, {wrapper: OverlayHost});
  fireEvent.click(screen.getByText(button.passwordLogin));
  type(placeholder.mobile, '13800138000');
  type(placeholder.password, PASSWORD);
  const shown = () => [fieldOf(placeholder.password).type, fieldOf(placeholder.password).value];
  expect(shown()).toEqual(['password', PASSWORD]);
  fireEvent.click(screen.getByRole('switch'));
  expect(shown()).toEqual(['text', PASSWORD]);
  fireEvent.click(screen.getByText(button.forgetPassword));
  expect(mockPages.navigate.mock.lastCall).toEqual(['PasswordResetPage', {account: '13800138000'}]);
});

test.each([
  ['is called, once for several taps', {}, tips.voiceSendSuccess],
  ['reads why no call comes', offline, expect.any(String)],
])('a parent who waits for the code in vain %s', async (_, answer, message) => {
  const call = jest.fn();
  const answerCall = ({body}: {body?: unknown}) => {
    call(body);
    return answer;
  };
  serve({'POST /sms/v3/login': {}, 'POST /voice/login': answerCall});
  render(<LoginPage />, {wrapper: OverlayHost});
  type(placeholder.mobile, '13800138000');
  await press(placeholder.countdown);
  expect(screen.queryByText(voiceVerify.title)).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  const link = screen.getByText(voiceVerify.title);
  await act(async () => void fireEvent.click(link));
  await act(async () => void fireEvent.click(link));
  expect([call.mock.calls, toast.mock.lastCall]).toEqual([[[{mobile: '13800138000'}]], [message]]);
});

test('each document of the agreement can be read before it is accepted', () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  render(<LoginPage />, {wrapper: OverlayHost});
  const {description2, description4, description6} = chain.authenticate.privacy;
  for (const name of [description2, description4, description6]) fireEvent.click(screen.getByText(name));
  expect(new Set(navigate.mock.calls.map(([page, params]) => JSON.stringify([page, params]))).size).toBe(3);
});
