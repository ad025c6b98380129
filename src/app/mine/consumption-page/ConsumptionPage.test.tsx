import {render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {ConsumptionPage} from './ConsumptionPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
jest.mock('./ConsumptionHistorySection', () => ({ConsumptionHistorySection: () => null}));
jest.mock('./UserProductSection', () => ({UserProductSection: () => null}));

/** What the service calls all courses of a subject; other numbers stand for one series. */
const ALL_SERIES = 0;

test('a parent reads how many lessons are left, booked and finished, in all courses of a subject', async () => {
  serve({
    'GET /s/user': {id: 7},
    'GET /products/app': [],
    'GET /products/summary': ({query}) =>
      query.seriesId === ALL_SERIES ? {left: 12, frozen: 3, used: 20} : {left: 0, frozen: 0, used: 0},
  });
  tokenModel.setToken({access_token: 'a', refresh_token: 'b', expires_in: 7200});
  render(<ConsumptionPage />);
  await screen.findByText('12');
  const {remain, booked, finished} = chain.credit;
  const figures = [remain, booked, finished].map(title => screen.getByText(title).parentElement?.textContent);
  expect(figures).toEqual([`12${remain}`, `3${booked}`, `20${finished}`]);
  tokenModel.clearRefreshInterval();
});
