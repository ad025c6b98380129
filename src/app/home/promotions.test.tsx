import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {setCountryByKey} from '@/constants/countries';
import {productModel} from '@/models/product/productModel';
import {promotionActivityModel} from '@/models/promotion/promotionActivityModel';
import {ActivityReadBook, READ_BOOK_PRODUCT} from './ActivityReadBook';
import {HomeFixedActivities} from './HomeFixedActivities';
import {HybridActivityList} from './HybridActivityList';
import {pressPromotionActivity} from './pressPromotionActivity';
import {TopBanner} from './TopBanner';

jest.mock('./pressPromotionActivity');

/** The service's numbers for the places of the home tab: on top, in the row below, and among the courses. */
const [BANNER, ICON, COURSE] = [0, 1, 2];

test.each([
  ['alone', 1],
  ['beside others', 3],
])('a press opens the promotion that it hits: %s in its place', async (_, count) => {
  setCountryByKey('US');
  const promotions = [BANNER, ICON, COURSE].flatMap(position =>
    Array.from({length: count}, (_one, index) => ({
      id: position * 10 + index + 1,
      title: `${position} ${index}`,
      position,
      logoutVisible: true,
      info: [{img: '/a.png'}],
    })),
  );
  serve({'GET /promotions/public': promotions});
  await promotionActivityModel.getActivities();
  render(
    <>
      <TopBanner />
      <HomeFixedActivities />
      <HybridActivityList />
    </>,
  );
  const pressed = promotions.map(({title}) => {
    fireEvent.click(screen.getAllByRole('button', {name: title})[0]);
    return jest.mocked(pressPromotionActivity).mock.lastCall![0].id;
  });
  expect(pressed).toEqual(promotions.map(({id}) => id));
});

test.each([
  ['while they are sold', '2022-08-01', 1, true],
  ['no more once that has ended', '2026-08-01', 1, false],
  ['only if they have bought them', '2022-08-01', 0, false],
])('families find the picture books for schools %s', async (_, now, total, isShown) => {
  jest.useFakeTimers({now: new Date(now)});
  setCountryByKey('CN');
  serve({'GET /products/left': {total}});
  await productModel.getProductLeft(READ_BOOK_PRODUCT);
  expect(render(<ActivityReadBook />).container.textContent !== '').toBe(isShown);
  jest.useRealTimers();
});
