import {act, render} from '@testing-library/react';
import {serve} from '@test/serve';
import {APP_IDS} from '@/constants/subjects';
import {userModel} from '@/models/user/userModel';
import {CampaignPosterCard} from './CampaignPosterCard';
import type {PosterCardData} from './posterData';
import {ReportPoster} from './ReportPoster';

let mockCode = '';
let mockCard: PosterCardData | undefined;
jest.mock('./QrCode', () => ({QrCode: ({text}: {text: string}) => void (mockCode = text)}));
jest.mock('./PosterCard', () => ({
  ...jest.requireActual<object>('./PosterCard'),
  PosterCard: ({card}: {card: PosterCardData}) => {
    mockCard = card;
    mockCode = card.code;
  },
}));

/** The service's kinds of what a campaign puts on its poster. */
const [CODE, FACE] = [1, 4];
const items = [
  {itemType: FACE, axisX: 10, axisY: 20, width: 40, height: 40},
  {itemType: CODE, axisX: 200, axisY: 500, width: 90, height: 90},
];
const CAMPAIGN = 'https://www.example.com/campaigns/31?cid=3';
const REPORT = 'https://www.example.com/report';

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  serve({
    'GET /s/user': {id: 1, shareFlag: 'ann'},
    'GET /s/campaigns/publish/*': {posters: [{uri: CAMPAIGN, image: '/a.png', width: 375, height: 600, items}]},
    'GET /app/parent/share-poster/data.json': {
      report: {url: REPORT, images: {all: '/r.png'}, channelData: {appCid: 12, appChannel: 'app'}},
    },
  });
  await userModel.getUserInfo();
});
afterEach(() => jest.useRealTimers());

test.each([
  [
    'a campaign that the family has bought from',
    <CampaignPosterCard key="" campaignId={31} cid={3} platform={1} shareCode="B7" />,
    `${CAMPAIGN}&_r=ann&shareCode=B7`,
  ],
  [
    'a campaign without a code',
    <CampaignPosterCard key="" campaignId={32} cid={3} platform={1} />,
    `${CAMPAIGN}&_r=ann`,
  ],
  [
    'a report',
    <ReportPoster key="" appId={APP_IDS.ENGLISH} beginAt={0} minutes={25} />,
    `${REPORT}?cid=12&_c=app&_r=ann`,
  ],
])('a family that is invited by the poster of %s counts as invited by this one', async (_, poster, code) => {
  render(poster);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(mockCode).toBe(code);
});

test('the code of a campaign’s poster has the place and size that the campaign gives it', async () => {
  render(<CampaignPosterCard campaignId={31} cid={3} platform={1} />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(mockCard).toMatchObject({codeX: 200, codeY: 500, codeWidth: 90, avatarX: 10, avatarY: 20, avatarWidth: 40});
});

test('the poster of a report tells how long the child has learned, and its grade', async () => {
  const {container} = render(
    <ReportPoster appId={APP_IDS.ENGLISH} beginAt={0} minutes={25} review={{overall: 'A+'}} />,
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(container.textContent).toMatch(/25分钟.*A\+/);
});
