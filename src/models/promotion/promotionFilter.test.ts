import {ACTIVITY_POSITION} from '@/constants/promotions';
import {byPosition, promotionsFor, type Viewer} from './promotionFilter';
import type {PromotionActivityRecord} from './promotionRecords';

const NOW = 1_800_000_000;
const at = (date: string) => new Date(`${date}T00:00:00`).getTime() / 1000;
const parent: Viewer = {
  nativeVersion: '4.1.0',
  channel: 0,
  now: NOW,
  isLogin: true,
  child: {id: 1, vip: 1, level: 2, birthday: '2019-05-20'},
};
const signedOut: Partial<Viewer> = {isLogin: false, child: {}};

test.each<[string, Partial<PromotionActivityRecord>, Partial<Viewer>, boolean]>([
  ['a version that must not show it', {rejectVersion: ['4.1.0']}, {}, false],
  ['another store', {showChannel: [2]}, {channel: 5}, false],
  ['its own store', {showChannel: [2]}, {channel: 2}, true],
  ['too early', {beginAt: NOW + 1}, {}, false],
  ['its last second', {beginAt: NOW, endAt: NOW}, {}, true],
  ['over', {endAt: NOW - 1}, {}, false],
  ['for everybody', {logoutVisible: true, userVip: 2, UserLevelMin: 9}, signedOut, true],
  ['for children only', {}, signedOut, false],
  ['a child whose profile is still on its way', {}, {child: {}}, false],
  ['for VIP children', {userVip: 1}, {child: {id: 1, vip: 0}}, false],
  ['for all but VIP children', {userVip: 2}, {}, false],
  ['born in the days it is for', {youngest: at('2019-05-20'), oldest: at('2019-05-20')}, {}, true],
  ['born before', {youngest: at('2019-05-21')}, {}, false],
  ['born after', {oldest: at('2019-05-19')}, {}, false],
  ['no known birthday', {youngest: 1}, {child: {id: 1, birthday: '0000-00-00'}}, false],
  ['a child without a level', {UserLevelMin: 2}, {child: {id: 1}}, false],
  ['any level', {UserLevelMin: 0, userLevelMax: 0}, {}, true],
  ['beyond its levels', {userLevelMax: 1}, {}, false],
  ['bought what excludes it', {exceptUserProducts: [7]}, {bought: {7: true}}, false],
  ['bought none of what it needs', {userProducts: [7, 8]}, {bought: {7: false, 9: true}}, false],
  ['bought one of what it needs', {userProducts: [7, 8]}, {bought: {8: true}}, true],
  ['nobody has asked what was bought', {userProducts: [7]}, {bought: {}}, true],
])('%s', (_, promotion, viewer, isShown) => {
  const shown = promotionsFor([{id: 1, position: 0, ...promotion}], {...parent, ...viewer});
  expect(shown.length).toBe(Number(isShown));
});

test('only known subjects are sold', () => {
  const sold = [0, 19, 99, undefined].map((appId, id) => ({id, position: ACTIVITY_POSITION.buyProduct, appId}));
  expect(byPosition(sold, {}).buyActivities.map(({appId}) => appId)).toEqual([0, 19]);
});
