import {Linking} from 'react-native';
import {navigate} from '@/app/navigation/navigate';
import {setCountryByKey} from '@/constants/countries';
import {ACTIVITY_JUMP_TYPE} from '@/constants/promotions';
import {APP_IDS} from '@/constants/subjects';
import type {ProductConfigRecord} from '@/models/promotion/promotionRecords';
import {tarvoAnalytic} from '@/models/tracking/tarvoAnalytic';
import {nativeModule} from '@/platform/native';
import {productCardBehaviour} from './productCardBehaviour';

jest.mock('@/app/navigation/navigate', () => ({navigate: jest.fn()}));

const cardIn = (country: string, product: Partial<ProductConfigRecord>) => {
  setCountryByKey(country);
  return productCardBehaviour({id: 7, appId: APP_IDS.ENGLISH, productId: 21, order: 1, ...product});
};

test.each<[string, Partial<ProductConfigRecord>, string[]]>([
  ['CN', {price: 0}, ['正式学习包', '¥', '0', '', '免费领取']],
  ['US', {price: 0, lessonCount: 2}, ['Deluxe Package', '$', '0', '2 Credits', 'Sign up']],
  ['CA', {price: 9, lessonCount: 1, name: 'Trial'}, ['Trial', '$', '9', '1 Credit', 'Sign up']],
  ['HK', {price: 3280, lessonCount: 2, coinType: 'HK$'}, ['正式学习包', 'HK$', '3280', '2 学习次数', '报名']],
  ['KR', {price: 1_268_000, lessonCount: 0, isTrail: true}, ['체험 패키지', '₩', '1,268,000', '', '수업 신청하기']],
  ['CN', {price: '99.5'}, ['正式学习包', '¥', '99.5', '', '报名']],
  ['CN', {price: '0'}, ['正式学习包', '¥', '0', '', '免费领取']],
  ['MN', {price: 9, lessonCount: 3}, ['Deluxe Package', '¥', '9', '3 学习次数', 'Sign up']],
])('a card in %s for %j', (country, product, texts) => {
  const {tag, currency, price, creditText, signUpText} = cardIn(country, product);
  expect([tag, currency, price, creditText, signUpText]).toEqual(texts);
});

const app = 'https://shop.example.com/1';
const hongkong = 'https://shop.example.com/2?open=outBrowser';

test.each([
  ['CN', ['pay', app]],
  ['MN', ['pay', app]],
  ['JP', undefined],
  ['MO', ['browser', hongkong]],
])('two quick presses on a card in %s open the region’s page once, if there is one', (country, opened) => {
  const targets: unknown[] = [];
  const sent = jest.spyOn(tarvoAnalytic, 'sendAnalyticsEvent').mockReset();
  jest
    .mocked(navigate)
    .mockImplementation(async (_, params) => void targets.push(['pay', (params as {url: string}).url]));
  jest.spyOn(Linking, 'openURL').mockImplementation(async url => void targets.push(['browser', url]));
  const redirection = {type: ACTIVITY_JUMP_TYPE.web, target: {app, hongkong}};
  const {onButtonPress} = cardIn(country, {redirection});
  onButtonPress();
  onButtonPress();
  expect(targets).toEqual(opened ? [opened] : []);
  expect(sent.mock.calls).toEqual([[{event: 'clk_banner_bottom', appId: APP_IDS.ENGLISH, props: {pId: 21, id: 7}}]]);
});

test('a product of a mini program is sold there', () => {
  const launched = jest.spyOn(nativeModule('WeChat')!, 'launchMiniProgram').mockResolvedValue(undefined);
  const redirection = {type: ACTIVITY_JUMP_TYPE.applet, target: {clientAppId: 'gh_1', url: 'pages/index'}};
  cardIn('CN', {redirection}).onButtonPress();
  expect(launched).toHaveBeenCalledWith({userName: 'gh_1', miniProgramType: 0, path: 'pages/index'});
});
