import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, reply, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Toast} from '@/app/components/kit/toast/Toast';
import {CancellationPage} from './CancellationPage';

const mockNavigate = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({navigate: mockNavigate})}));

beforeEach(() => signIn());

const settled = {lesson: true, cash: true, fox: true, scholarship: true, coupon: true};
const holdsLessons = {...settled, lesson: false};

test.each<[string, unknown, unknown[], unknown[]]>([
  ['that holds nothing leads to the SMS code', settled, ['CancellationSecurityVerifyPage'], []],
  [
    'that holds lessons leads to what gets lost',
    holdsLessons,
    ['CancellationPropertyListPage', {data: holdsLessons}],
    [],
  ],
  ['that may not be deleted leads nowhere', reply(400, {message: '还有未支付的订单'}), [], ['还有未支付的订单']],
  ['that can’t be checked leads nowhere', offline, [], [expect.any(String)]],
])('deleting an account %s, once the parent has agreed', async (_, answer, page, messages) => {
  mockNavigate.mockClear();
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  const check = jest.fn(() => answer);
  serve({'GET /cancellation/check': check});
  render(<CancellationPage />);
  const apply = () => act(async () => void fireEvent.click(screen.getByRole('button', {name: '申请注销'})));
  await apply();
  expect([check.mock.calls.length, toast.mock.calls.length]).toEqual([0, 1]);
  toast.mockClear();
  fireEvent.click(screen.getByRole('checkbox'));
  await apply();
  expect([mockNavigate.mock.calls.flat(), toast.mock.calls.map(([text]) => text)]).toEqual([page, messages]);
});

test('a parent can read what gets lost before agreeing to it', () => {
  render(<CancellationPage />);
  fireEvent.click(screen.getByText('《重要提示》'));
  expect(mockNavigate.mock.lastCall).toEqual(['CancellationImportantTipsPage']);
});
