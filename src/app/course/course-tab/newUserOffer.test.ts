import {getCountryByKey, setCountryByKey} from '@/constants/countries';
import {ACTIVITY_TYPE} from '@/constants/promotions';
import {APP_IDS} from '@/constants/subjects';
import {findNewUserOffer} from './newUserOffer';

const {ALL, ART, MATH, ELOQUENCE} = APP_IDS;
const idOfCountry = (key: string) => getCountryByKey(key).countryId;
const offer = {image: '/math.png', url: 'https://shop.example/math?from=app'};
const config = {
  type: ACTIVITY_TYPE.NewUserBenefit,
  startTime: '2026-01-01',
  endTime: '2999-01-01',
  countryIds: [idOfCountry('KR')],
  appCid: '7',
  appChannel: 'tab',
  data: {thinking: offer, speech: {image: '/speech.png'}},
};
const child = {id: 1, userApps: {[ART]: {level: 1}}};

beforeEach(() => setCountryByKey('KR'));

test('a child that has not begun with a subject is offered it, at an address that names the campaign', () => {
  expect(findNewUserOffer(MATH, config, child)).toMatchObject({
    url: 'https://shop.example/math?from=app&cid=7&_c=tab',
    cid: 7,
  });
});

test.each<[string, Parameters<typeof findNewUserOffer>]>([
  ['all subjects together', [ALL, config, child]],
  ['a subject that the child learns', [MATH, config, {id: 1, userApps: {[MATH]: {level: 0}}}]],
  ['a child that nobody knows yet', [MATH, config, {}]],
  ['another region', [MATH, {...config, countryIds: [idOfCountry('CN')]}, child]],
  ['a campaign that is over', [MATH, {...config, endTime: '2026-01-02'}, child]],
  ['an offer that leads nowhere', [ELOQUENCE, config, child]],
  ['a subject without an offer', [APP_IDS.PIANO, config, child]],
])('nothing is offered for %s', (_, args) => {
  expect(findNewUserOffer(...args)).toBeUndefined();
});
