import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import * as navigation from '@/app/navigation/navigate';
import {ExpressPage} from './ExpressPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The service's numbers: why a parcel was sent, and its status. */
const [TASK, MALL] = [1, 2];
const [SENT, TO_FILL] = [1, 4];
const parcel = (id: number, eventTypeId: number, status: number) => ({
  id,
  eventTypeId,
  status,
  expressGifts: [{name: `Parcel ${id}`, amount: 1}],
});

beforeEach(() => signIn());

test('a family finds its parcels behind a page of others, and says what is missing in one', async () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();
  const pages = [
    [1, 2, 3, 4, 5, 6].map(id => parcel(id, TASK, SENT)),
    [parcel(7, MALL, SENT), parcel(8, MALL, TO_FILL)],
  ];
  serve({
    'GET /my/express': ({query}) => ({
      page: query!.page,
      pageSize: 6,
      total: 8,
      result: pages[Number(query!.page) - 1],
    }),
    'GET /art/events/list': [{id: 1}],
  });
  await act(async () => void render(<ExpressPage />));
  const open = (name: string) => {
    navigate.mockClear();
    fireEvent.click(screen.getByText(name));
    return navigate.mock.calls.map(([page, params]) => [page, (params as {data: {id: number}}).data.id]);
  };
  expect([open('Parcel 7'), open('Parcel 8')]).toEqual([[['ExpressDetailPage', 7]], [['FillExpressPage', 8]]]);
  expect(screen.queryByText('Parcel 1')).toBeNull();
  // The materials that come with later lessons have no details yet.
  expect(open('澜朵美术画材礼盒')).toEqual([]);
});

test('a family without parcels reads so', async () => {
  serve({'GET /my/express': {page: 1, pageSize: 6, total: 0, result: []}, 'GET /art/events/list': []});
  await act(async () => void render(<ExpressPage />));
  await screen.findByText('暂无收货记录哦');
});
