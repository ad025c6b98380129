import {setCountryByKey} from './countries';
import {curriculumPage} from './curriculum';
import {APP_IDS} from './subjects';

const {ENGLISH, ART, PIANO} = APP_IDS;

test.each([
  ['English has a page for the region', 'HK', ENGLISH, /\/english\/.*country=hk/],
  ['art has one for all regions', 'HK', ART, /\/art\/(?!.*country=)/],
  ['piano has none', 'CN', PIANO, undefined],
  ['outside the Chinese area there is none', 'KR', ENGLISH, undefined],
])('the page about the levels of a subject: %s', (_, region, subject, address) => {
  setCountryByKey(region);
  expect(curriculumPage(subject)).toEqual(address && expect.stringMatching(address));
});
