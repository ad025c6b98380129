import {fireEvent, render, screen} from '@testing-library/react';
import * as navigation from '@/app/navigation/navigate';
import {setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {CourseTabPage} from './CourseTabPage';

/** The service's numbers for English, and for a web page. */
const [ENGLISH, WEB] = [0, 3];

test('a subject leads to its courses, and the picture of an offer to its first product', () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  setCountryByKey('CN');
  const product = (order: number) => ({
    productId: order,
    order,
    name: `Package ${order}`,
    price: 9,
    redirection: {type: WEB, target: {app: `https://shop.example.com/${order}`}},
  });
  const promotion = {id: 1, appId: ENGLISH, position: 5, info: [{img: '/a.png'}], productConfigs: [2, 1].map(product)};
  const {container} = render(<CourseTabPage appId={ENGLISH} promotions={[promotion]} />);
  expect(screen.getAllByText('9')).toHaveLength(2);
  const opens = (pressed: Element) => {
    navigate.mockClear();
    fireEvent.click(pressed);
    return navigate.mock.lastCall;
  };
  expect(opens(screen.getByText(chain.home.courseSystem))).toEqual(['WebPage', {url: expect.any(String)}]);
  const shop = (order: number) => ['PayPage', expect.objectContaining({url: `https://shop.example.com/${order}`})];
  expect(opens(screen.getByText('Package 2'))).toEqual(shop(2));
  expect(opens(container.querySelector('img[src*="a.png"]')!)).toEqual(shop(1));
});
