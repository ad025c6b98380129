import {act, fireEvent, render, screen} from '@testing-library/react';
import {lost, offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Alert} from '@/app/components/kit/alert/Alert';
import {Toast} from '@/app/components/kit/toast/Toast';
import type {AddressRecord} from '@/models/mall/mallRecords';
import {AddressEditPage} from './AddressEditPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
const mockLeave = jest.fn();
const mockLeaveGuard = jest.fn((_isOn: boolean, _ask: unknown) => mockLeave);
jest.mock('@/app/navigation/useLeaveGuard', () => ({
  useLeaveGuard: (...given: [boolean, unknown]) => mockLeaveGuard(...given),
}));

const home: AddressRecord = {
  id: 7,
  name: '李思雨',
  mobile: '13800138000',
  province: '浙江省',
  city: '杭州市',
  district: '西湖区',
  address: '文三路90号',
  isDefault: 1,
};
const school = {...home, id: 8, name: '王小明', isDefault: 0};
const press = (name: string) => act(async () => void fireEvent.click(screen.getByText(name)));

const toast = jest.spyOn(Toast, 'show').mockImplementation();
beforeEach(() => {
  signIn();
});

test.each([
  ['only once, though no answer comes', true, 1],
  ['again if it did not arrive', false, 2],
])('a corrected address is sent %s', async (_, hasArrived, tries) => {
  let stored = [home, school];
  let isOffline = false;
  let sent = 0;
  serve({
    'GET /my/addresses': () => (isOffline ? offline : stored),
    'POST /my/addresses/8': ({body}) => {
      const {addressId, ...changed} = body as AddressRecord & {addressId: number};
      sent += 1;
      if (hasArrived || sent > 1) stored = stored.map(one => (one.id === addressId ? {...changed, id: 8} : one));
      isOffline = sent === 1;
      return isOffline ? lost : {};
    },
  });
  await act(async () => void render(<AddressEditPage addressId={8} />));
  const hasQuestion = () => mockLeaveGuard.mock.lastCall![0];
  expect(hasQuestion()).toBe(false);
  fireEvent.change(screen.getByLabelText('手机号码'), {target: {value: '139 0013 9000'}});
  fireEvent.click(screen.getByRole('switch'));
  expect(hasQuestion()).toBe(true);

  await press('保存');
  expect([mockLeave.mock.calls.length, toast.mock.calls.length]).toEqual([0, 1]);
  isOffline = false;
  await press('保存');
  expect([mockLeave.mock.calls.length, sent]).toEqual([1, tries]);
  expect(stored[1]).toEqual({...school, mobile: '13900139000', isDefault: 1});
});

test('an address is deleted once the parent has agreed, but never the usual one', async () => {
  const alert = jest.spyOn(Alert, 'show').mockImplementation();
  let stored = [home, school];
  const remove = () => {
    stored = [home];
    return lost;
  };
  serve({'GET /my/addresses': () => stored, 'DELETE /delete/8': remove});
  const {unmount} = render(<AddressEditPage addressId={7} />);
  await screen.findByText('保存');
  expect(screen.queryByText('删除收货地址')).toBeNull();
  unmount();

  await act(async () => void render(<AddressEditPage addressId={8} />));
  await press('删除收货地址');
  expect(stored).toHaveLength(2);
  await act(async () => alert.mock.lastCall![0].buttons!.find(({text}) => text === '确定')!.onPress!());
  expect([stored, mockLeave.mock.calls.length, toast.mock.calls]).toEqual([[home], 1, []]);
});
