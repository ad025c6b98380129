import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as navigation from '@/app/navigation/navigate';
import type {AddressRecord} from '@/models/mall/mallRecords';
import {myAddressModel} from '@/models/mall/myAddressModel';
import {useAddressChoice, UserAddress} from './UserAddress';

const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue(undefined as never);

const address = (id: number, name: string, isDefault = 0): AddressRecord => ({
  id,
  name,
  isDefault,
  mobile: '13800000000',
  province: '北京市',
  city: '北京市',
  district: '东城区',
  address: '长安街1号',
});
const load = async (...addresses: AddressRecord[]) => {
  serve({'GET /my/addresses': addresses});
  await act(() => myAddressModel.getMyAddress());
};

const Order = () => <UserAddress isFixed={false} {...useAddressChoice()} />;

test('a parcel goes to the usual address or another that the parent picks, also to a new one once that is deleted', async () => {
  await load(address(1, 'School'), address(2, 'Home', 1));
  render(<Order />);
  const row = (name: string) => screen.getByRole('button', {name: new RegExp(name)});
  fireEvent.click(row('Home'));
  const [page, picking] = navigate.mock.lastCall as unknown as [string, {setAddressId: (id: number) => void}];
  expect(page).toBe('MyAddressPage');
  act(() => picking.setAddressId(1));
  row('School');

  await load();
  fireEvent.click(row('添加新地址'));
  expect(navigate.mock.lastCall).toEqual(['AddressEditPage']);
  await load(address(3, 'Office'));
  row('Office');
});
