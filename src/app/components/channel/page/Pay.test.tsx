import {act, render} from '@testing-library/react';
import {serve} from '@test/serve';
import {CHANNEL_GLOBAL_KEY, globalData} from '@/utils/globalData';
import type {WebPageMessage} from '../../web-page/WebPage';
import {Toast} from '../../kit/toast/Toast';
import {Pay} from './Pay';

const SHOP = 'https://www.example.com/free?purchased=0';
/** The free lesson in the stores of Huawei and vivo, and another product. */
const [OF_HUAWEI, OF_VIVO, LESSONS] = [2124, 2164, 2231];

let mockPost: (message: WebPageMessage, origin: string) => void;
let mockUrl = '';
jest.mock('../../web-page/WebPage', () => ({
  WebPage: ({url, onPostMessage}: {url: string; onPostMessage: typeof mockPost}) => {
    mockPost = onPostMessage;
    mockUrl = url;
    return null;
  },
}));

test.each([
  ['gets it with the app from Huawei', 'huawei', [], [OF_HUAWEI], '领取成功'],
  ['gets it with the app from vivo', 'vivo', [], [OF_VIVO], '领取成功'],
  ['reads that it had it before', 'vivo', [OF_VIVO], [], '您已领取过啦~'],
  ['reads that it is for new families', 'vivo', [LESSONS], [], '仅限新用户领取噢'],
] as const)('a family that asks for the free lesson %s', async (_, store, owned, billed, text) => {
  globalData.set(CHANNEL_GLOBAL_KEY, store);
  const bills: unknown[] = [];
  serve({
    'GET /s/my/products/main': {result: owned.map(productId => ({productId}))},
    'GET /products/summary': {left: 1},
    'POST /s/bills': ({body}) => {
      bills.push((body as {productId: number}).productId);
      return {billId: 5};
    },
  });
  const toast = jest.spyOn(Toast, 'show').mockReset().mockImplementation();
  render(<Pay url={SHOP} />);
  await act(async () => {
    mockPost({type: 'freeClassBuy'}, SHOP);
    await new Promise(resolve => setTimeout(resolve, 20));
  });
  expect([bills, toast.mock.calls]).toEqual([billed, [[text]]]);
  expect(mockUrl.includes('purchased=1')).toBe(billed.length > 0);
});
