import {render, screen} from '@testing-library/react';
import {setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {PageHeading} from './PageHeading';

/** The service's id of a room for four children. */
const FOUR_SEATS = 2;

test.each([
  [
    'of four children when those have one',
    {isChineseOnly: false, isFourSeatChinese: true},
    [chain.roomType.fourStudent],
  ],
  ['of no kind when none has one', {isChineseOnly: false, isFourSeatChinese: false}, []],
])('a Chinese teacher is announced for classes %s', (_, teaching, marked) => {
  setCountryByKey('CN');
  render(
    <PageHeading
      appId={APP_IDS.ENGLISH}
      teaching={teaching}
      roomType={FOUR_SEATS}
      onRoomTypeChange={() => undefined}
      onDurationChange={() => undefined}
    />,
  );
  const tabs = screen.getAllByRole('tab').map(tab => tab.textContent);
  expect(tabs.length).toBeGreaterThan(1);
  expect(tabs.filter(name => name.includes('中教'))).toEqual(marked.map(name => expect.stringContaining(name)));
});
