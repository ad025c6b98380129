import {APP_IDS} from '@/constants/subjects';
import {productsToSell, purchasePages} from './purchasePages';

const {ENGLISH, ART, PIANO, READ_TRAINING_CAMP} = APP_IDS;
const offer = (id: number, appId: APP_IDS, homeRecommend = 0) => ({id, appId, homeRecommend, position: 5});

test.each([
  [
    'subjects in their order, the reading camp after them, what is recommended first and twice',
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
  ['one page where one subject is offered', [offer(1, ENGLISH), offer(2, ENGLISH, 1)], true, [[undefined, [2]]]],
  [
    'a name for each page when more are sold there after all',
    [offer(1, ENGLISH, 1), offer(2, ART)],
    true,
    [
      [undefined, [1]],
      [ENGLISH, [1]],
      [ART, [2]],
    ],
  ],
  ['nothing', [], false, []],
])('the home tab sells %s', (_, promotions, hasOneSubject, pages) =>
  expect(purchasePages(promotions, hasOneSubject).map(page => [page.appId, page.promotions.map(({id}) => id)])).toEqual(
    pages,
  ),
);

test.each([
  ['in their order', {}, [1, 2, 3]],
  ['the first one last once it is bought', {1: true, 2: false}, [2, 3, 1]],
  ['others where they are', {2: true}, [1, 2, 3]],
])('products stand %s', (_, bought, ids) => {
  const products = [3, 1, 2].map(id => ({productId: id, order: id}));
  expect(productsToSell(products, bought).map(({productId}) => productId)).toEqual(ids);
});
