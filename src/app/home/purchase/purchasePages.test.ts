import {ACTIVITY_POSITION} from '@/constants/promotions';
import {APP_IDS} from '@/constants/subjects';
import {productsToSell, purchasePages} from './purchasePages';

const {ENGLISH, ART, PIANO, READ_TRAINING_CAMP} = APP_IDS;
const position = ACTIVITY_POSITION.buyProduct;
const offer = (id: number, appId: APP_IDS, homeRecommend = 0) => ({id, appId, homeRecommend, position});

test.each([
  [
    'a page of recommended promotions, then one for each subject, the reading camp last',
    [offer(1, READ_TRAINING_CAMP), offer(2, PIANO), offer(3, ENGLISH, 1), offer(4, ART, 1), offer(5, ENGLISH)],
    false,
    [
      [undefined, [3, 4]],
      [ENGLISH, [3, 5]],
      [ART, [4]],
      [PIANO, [2]],
      [READ_TRAINING_CAMP, [1]],
    ],
  ],
  ['one page where the region offers one subject', [offer(1, ENGLISH), offer(2, ENGLISH, 1)], true, [[undefined, [2]]]],
  [
    'a page for each subject if a region that offers one sells several',
    [offer(1, ENGLISH, 1), offer(2, ART)],
    true,
    [
      [undefined, [1]],
      [ENGLISH, [1]],
      [ART, [2]],
    ],
  ],
  ['no page without promotions', [], false, []],
])('the home tab has %s', (_, promotions, hasOneSubject, pages) =>
  expect(purchasePages(promotions, hasOneSubject).map(page => [page.appId, page.promotions.map(({id}) => id)])).toEqual(
    pages,
  ),
);

test.each([
  ['products stand in their order', {}, [1, 2, 3]],
  ['the first product moves to the end once it is bought', {1: true, 2: false}, [2, 3, 1]],
  ['any other product stays in its place once it is bought', {2: true}, [1, 2, 3]],
])('%s', (_, bought, ids) => {
  const products = [3, 1, 2].map(id => ({productId: id, order: id}));
  expect(productsToSell(products, bought).map(({productId}) => productId)).toEqual(ids);
});
