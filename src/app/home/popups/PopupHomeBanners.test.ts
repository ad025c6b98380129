import type {PopupActivityRecord} from '@/models/promotion/promotionRecords';
import {popupBanners} from './PopupHomeBanners';

test('a configured banner keeps the id of its place, whichever others hold', () => {
  const always = {startTime: '2020-01-01', endTime: '2120-01-01'};
  const banner: PopupActivityRecord = {...always, type: 3, bannerData: {banner: '/a.png'}};
  const ids = (...popups: PopupActivityRecord[]) => popupBanners(popups).map(({id}) => id);
  expect(ids(banner, {...always, type: 2}, banner, banner)).toEqual([10000, 10001, 10003]);
  expect(ids(banner, {...banner, endTime: '2021-01-01'}, banner)).toEqual([10000, 10002]);
});
