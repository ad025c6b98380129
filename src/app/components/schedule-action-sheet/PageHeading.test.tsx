import {fireEvent, render, screen} from '@testing-library/react';
import {setCountryByKey} from '@/constants/countries';
import {LessonType} from '@/constants/lessons';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {PageHeading} from './PageHeading';

/** The service's ids of rooms for four children and for one, and of a length. */
const [FOUR_SEATS, ALONE] = [2, 20];
const FIFTY_MINUTES = 3;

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

test('a parent chooses between two lengths of a piano lesson', () => {
  const choose = jest.fn();
  render(
    <PageHeading
      appId={APP_IDS.PIANO}
      teaching={{isChineseOnly: false, isFourSeatChinese: false}}
      roomType={ALONE}
      onRoomTypeChange={() => undefined}
      onDurationChange={choose}
    />,
  );
  const tabs = screen.getAllByRole('tab');
  expect(tabs.map(tab => parseInt(tab.textContent, 10))).toEqual([25, 50]);
  fireEvent.click(tabs[1]!);
  expect(choose).toHaveBeenCalledWith(FIFTY_MINUTES);
});

/** Who teaches usually, and the teachers of a family that can pay for Chinese ones only. */
const [USUAL, CHINESE] = [false, true].map(isChineseOnly => ({isChineseOnly, isFourSeatChinese: false}));

test.each([
  ['in art', {appId: APP_IDS.ART}],
  ['for a live class of English', {lessonType: LessonType.LiveCourse}],
  ['if only Chinese teachers have a class', {teaching: CHINESE}],
])('a parent has no kinds of classes to choose from %s', (_, lesson) => {
  render(
    <PageHeading
      appId={APP_IDS.ENGLISH}
      teaching={USUAL}
      roomType={FOUR_SEATS}
      onRoomTypeChange={() => undefined}
      onDurationChange={() => undefined}
      {...lesson}
    />,
  );
  expect(screen.queryAllByRole('tab')).toEqual([]);
});
