import {faultOf, toForm, toMobile} from './addressForm';

const WHOLE = {
  ...toForm(),
  name: '李思雨',
  mobile: '13800138000',
  province: '浙江省',
  city: '杭州市',
  district: '西湖区',
  address: '文三路90号',
};

test.each([
  ['nothing', toForm(), '请填写收货人姓名'],
  ['no number', {...WHOLE, mobile: ''}, '请填写手机号码'],
  ['a number that begins with 2', {...WHOLE, mobile: '23800138000'}, '手机号码格式错误'],
  ['a number that is too short', {...WHOLE, mobile: '1380013800'}, '手机号码格式错误'],
  ['blanks for a name', {...WHOLE, name: '  '}, '请填写收货人姓名'],
  ['neither region nor street', {...WHOLE, district: '', address: ''}, '请选择所在地区'],
  ['no street', {...WHOLE, address: ''}, '请填写详细地址'],
  ['all', WHOLE, undefined],
])('an address with %s', (_, form, fault) => expect(faultOf(form)).toBe(fault));

test.each([
  ['pasted with its calling code', '+86 138-0013 8000', '13800138000'],
  ['with a digit too many', '138001380001', '13800138000'],
  ['just begun', '86', '86'],
])('a number %s', (_, typed, mobile) => expect(toMobile(typed)).toBe(mobile));
