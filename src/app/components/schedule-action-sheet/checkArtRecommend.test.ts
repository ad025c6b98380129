import {resetStore} from '@/models/core/Model';
import * as transport from '@/models/core/transport';
import {artRecommendModel} from '@/models/product/artRecommendModel';
import {checkArtRecommend} from './checkArtRecommend';

const exchange = jest.spyOn(transport, 'exchange');

beforeEach(() => {
  resetStore();
  artRecommendModel.getRecommendStatus.clearCache();
  exchange.mockClear();
});

test.each([
  ['1.彩虹桥', 2, 2, true, 0],
  ['2.小雨伞', 2, 2, true, 0],
  ['3.向日葵', 2, 2, false, 2],
  ['12.第一次画展', 2, 2, false, 2],
  ['3.向日葵', 3, 2, true, 2],
  ['3.向日葵', 0, 0, true, 2],
])('%s with %d credits for art, %d of them from the trial', async (name, left, totalLeft, mayBook, requests) => {
  exchange.mockImplementation(async ({url}) => ({
    kind: 'reply',
    status: 200,
    body: url.endsWith('/summary') ? {left} : {total: 2, totalLeft},
  }));
  expect(await checkArtRecommend(name)).toBe(mayBook);
  expect(exchange).toHaveBeenCalledTimes(requests);
});
