import {POSTER_CHANNEL} from '@/constants/analytics';
import {STATIC_URL} from '@/constants/config';
import {APP_IDS} from '@/constants/subjects';
import type {SharePosterConfig} from '@/models/poster/sharePosterModel';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {getMultipleConfigurationCardData, getSingleConfigurationCardData, type PosterConfig} from './posterData';

const poster = (name: string, url = `https://site/p/${name}`) => ({image: `/${name}.png`, url});
const invite = {
  appCid: '12',
  appChannel: 'app',
  appData: {english: poster('english', 'https://site/p/31?cid=3'), all: poster('all'), art: poster('art')},
};
const entry = {codeX: 500, codeY: 900, locations: {invite, onlyAll: {appCid: 4, appData: {all: poster('all')}}}};
const sharePosterInfo: SharePosterConfig = {
  free: entry,
  activityAll: entry,
  summerBuy: {...entry, ...poster('summer')},
  buy: {locations: {invite: {appData: {art: poster('art')}}}},
};
const options = (config: Partial<PosterConfig>) => ({
  type: 'free' as const,
  posterLocations: 'invite',
  firebaseChannel: POSTER_CHANNEL.INVITE,
  sharePosterInfo,
  shareFlag: 'f1',
  ...config,
});

let sent: jest.SpyInstance;
beforeEach(() => {
  sent = jest.spyOn(tarvoAnalytic, 'sendAnalyticsEvent').mockReturnValue(undefined);
});
afterEach(() => sent.mockRestore());

test.each<[string, Partial<PosterConfig>, string | undefined, string | undefined]>([
  ['English, whose id is 0', {appId: APP_IDS.ENGLISH}, 'english', 'https://site/p/31?cid=3&cid=12&_c=app&_r=f1'],
  ['no subject', {}, 'all', 'https://site/p/all?&cid=12&_c=app&_r=f1'],
  ['an empty subject', {appId: ''}, 'all', 'https://site/p/all?&cid=12&_c=app&_r=f1'],
  ['a subject without a poster', {appId: APP_IDS.PIANO}, 'all', 'https://site/p/all?&cid=12&_c=app&_r=f1'],
  ['an empty share code', {shareCode: ''}, 'all', 'https://site/p/all?&cid=12&_c=app&_r=f1&shareCode='],
  [
    'a sale with a poster of its own',
    {type: 'summerBuy', appId: APP_IDS.ART},
    'summer',
    'https://site/p/summer?&cid=12&_c=app&_r=f1',
  ],
  ['a place that nobody has set', {posterLocations: 'nowhere'}, undefined, undefined],
  ['neither the subject nor all', {type: 'buy', appId: APP_IDS.PIANO}, undefined, undefined],
  ['a kind that nobody has set', {type: 'freeBuy'}, undefined, undefined],
])('the poster for %s', (_, config, picture, code) => {
  const card = getSingleConfigurationCardData(options(config));
  expect(card?.backgroundImageUrl).toBe(picture && `${STATIC_URL}/${picture}.png`);
  expect(card?.code).toBe(code);
  expect(sent).toHaveBeenCalledTimes(picture ? 1 : 0);
});

test('positions are halved, and missing ones are 0', () => {
  expect(getSingleConfigurationCardData(options({}))).toMatchObject({codeX: 250, codeY: 450, avatarX: 0, avatarY: 0});
});

test('the statistics get the channel as a number', () => {
  getSingleConfigurationCardData(options({}));
  expect(sent).toHaveBeenCalledWith({
    event: 'e_create_poster',
    // All subjects.
    appId: -1,
    props: {cid: 12, channel: 'invite'},
  });
});

test.each<[string, Partial<PosterConfig>, object[]]>([
  [
    'each subject, not for all together',
    {},
    [
      {pCampaignId: 31, pCid: 3},
      {pCampaignId: 0, pCid: 0},
    ],
  ],
  ['none when there is only one for all', {posterLocations: 'onlyAll'}, []],
  ['none for all activities', {type: 'activityAll'}, []],
  ['none for a place that nobody has set', {posterLocations: 'nowhere'}, []],
])('posters for %s', (_, config, cards) => {
  const made = getMultipleConfigurationCardData(options(config));
  expect(made).toHaveLength(cards.length);
  expect(made).toMatchObject(cards);
});
