import {act, fireEvent, render, screen} from '@testing-library/react';
import {reply, serve} from '@test/serve';
import {Toast} from '@/app/components/kit/toast/Toast';
import {chain} from '@/localization/catalogue';
import {CancellationSecurityVerifyPage} from './CancellationSecurityVerifyPage';

const mockNavigate = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({navigate: mockNavigate})}));

const RESULT_PAGE = 'CancellationSecurityVerifyResultPage';
const {invalidVerify} = chain.error;

test.each<[string, string, unknown[], unknown[], unknown[]]>([
  ['is right', '1023', [1023], [], [RESULT_PAGE, {code: '1023'}]],
  ['begins with 0', '0123', ['0123'], [], [RESULT_PAGE, {code: '0123'}]],
  ['lacks a digit', '102', [], [invalidVerify], []],
  ['is wrong', '9999', [9999], [expect.any(String)], []],
])('a code from the SMS that %s', async (_, code, sent, messages, page) => {
  mockNavigate.mockClear();
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  const verify = jest.fn(({body}: {body?: unknown}) =>
    (body as {code: unknown}).code === 9999 ? reply(400, {code: 'wrong'}) : {},
  );
  serve({'POST /cancellation/verify': verify});
  render(<CancellationSecurityVerifyPage />);
  fireEvent.change(screen.getByLabelText(chain.authenticate.placeholder.code), {target: {value: code}});
  await act(async () => void fireEvent.click(screen.getByText('验证')));
  expect({
    sent: verify.mock.calls.map(([{body}]) => (body as {code: unknown}).code),
    messages: toast.mock.calls.map(([text]) => text),
    page: mockNavigate.mock.calls.flat(),
  }).toEqual({sent, messages, page});
});

test('a parent reads why no code is sent', async () => {
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  serve({'GET /cancellation/sms': reply(400, {message: '请稍后再试'})});
  render(<CancellationSecurityVerifyPage />);
  await act(async () => void fireEvent.click(screen.getByText(chain.authenticate.placeholder.countdown)));
  expect(toast.mock.calls).toEqual([['请稍后再试']]);
});
