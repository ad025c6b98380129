import {listRegions} from './regions';

test.each([
  ['北京市', '北京市', '通州区'],
  ['广东省', '深圳市', '光明区'],
  ['浙江省', '杭州市', '西湖区'],
])('a parcel can go to %s %s %s', (province, city, district) => {
  const cities = listRegions().find(({value}) => value === province)?.children;
  const districts = cities?.find(({value}) => value === city)?.children;
  expect(districts).toContainEqual({value: district});
});
