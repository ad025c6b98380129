import type {AddressRecord} from '@/models/mall/records';
import {validate} from '@/utils/validate';

export type AddressForm = Omit<AddressRecord, 'id' | 'isDefault'> & {isDefault: boolean};

export const toForm = (address?: AddressRecord): AddressForm => ({
  name: address?.name ?? '',
  mobile: address?.mobile ?? '',
  province: address?.province ?? '',
  city: address?.city ?? '',
  district: address?.district ?? '',
  address: address?.address ?? '',
  isDefault: Boolean(address?.isDefault),
});

/** What the parent has to mend first, or nothing. */
export function faultOf({name, mobile, province, city, district, address}: AddressForm) {
  if (!name) return '请填写收货人姓名';
  if (!mobile) return '请填写手机号码';
  if (validate('mobile', mobile)) return '手机号码格式错误';
  if (!province || !city || !district) return '请选择所在地区';
  return address ? undefined : '请填写详细地址';
}
