import {
  USER_PRODUCT_STATUS_CANCEL_MOVE,
  USER_PRODUCT_STATUS_DISABLED,
  USER_PRODUCT_STATUS_LOCK,
  USER_PRODUCT_STATUS_MIGRATE,
  USER_PRODUCT_STATUS_NORMAL,
  USER_PRODUCT_STATUS_REFUNDED,
  USER_PRODUCT_STATUS_REFUNDING,
} from '@/constants/userProducts';
import {groupPackages, packageStamp, type UserProduct} from './userProducts';

const NOW = 1_000;
const running: UserProduct = {
  id: 1,
  name: 'Deluxe Package',
  status: USER_PRODUCT_STATUS_NORMAL,
  lessonCount: 60,
  lessonCountLeft: 5,
  lessonCountFrozen: 0,
  lessonCountUsed: 55,
  validStartAt: 500,
  validFinishAt: 1_500,
  createdAt: 400,
};
const toCome = {validStartAt: 1_200};
const over = {validFinishAt: 900};
const usedUp = {lessonCountLeft: 0};

test.each<[string, Partial<UserProduct>, string | undefined, 'valid' | 'ended' | 'unseen']>([
  ['running', {}, undefined, 'valid'],
  ['not begun', toCome, 'credit.statusNotStarted', 'valid'],
  ['not begun and without credits', {...toCome, ...usedUp}, 'credit.statusNotStarted', 'valid'],
  ['used up before its end', usedUp, 'credit.statusUsedUp', 'ended'],
  ['over with credits left', over, 'credit.statusClosed', 'ended'],
  ['refunded', {status: USER_PRODUCT_STATUS_REFUNDED}, 'credit.statusRefunded', 'ended'],
  ['refunding after its end', {status: USER_PRODUCT_STATUS_REFUNDING, ...over}, 'credit.statusRefunding', 'valid'],
  ['moved', {status: USER_PRODUCT_STATUS_MIGRATE}, 'credit.statusMoved', 'ended'],
  ['locked without credits', {status: USER_PRODUCT_STATUS_LOCK, ...usedUp}, 'credit.statusLocked', 'valid'],
  ['disabled with credits left', {status: USER_PRODUCT_STATUS_DISABLED}, 'credit.statusUsedUp', 'ended'],
  ['not moved after all', {status: USER_PRODUCT_STATUS_CANCEL_MOVE}, undefined, 'unseen'],
  ['hidden', {hidden: true}, undefined, 'unseen'],
])('the label and the group of a package that is %s', (_, change, stamp, place) => {
  const product = {...running, ...change};
  const {valid, ended} = groupPackages([product], NOW);
  expect(packageStamp(product, NOW)).toBe(stamp);
  expect([valid, ended]).toEqual([place === 'valid' ? [product] : [], place === 'ended' ? [product] : []]);
});
