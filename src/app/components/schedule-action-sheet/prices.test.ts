import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {setLanguage} from '@/localization/language';
import {creditName, creditsNeeded, priceOf} from './prices';

const {ENGLISH, MATH_K12, PIANO} = APP_IDS;
const schoolMaths = {appId: MATH_K12, businessEntityId: BUSINESS_ENTITY_IDS.t_arvo_math_k12};
/** Ids of lesson lengths. */
const [MINUTES_25, MINUTES_50, MINUTES_70] = [2, 3, 4];

test.each([
  ['a short piano lesson', {appId: PIANO, durationId: MINUTES_25}, 1],
  ['a long piano lesson', {appId: PIANO, durationId: MINUTES_50}, 2],
  ['a long lesson of another subject', {appId: ENGLISH, durationId: MINUTES_50}, 1],
  ['70 minutes of school maths', {...schoolMaths, roomDurationId: MINUTES_70}, 2],
  ['50 minutes of school maths', {...schoolMaths, roomDurationId: MINUTES_50}, 1],
])('the credits for %s', (_, booked, credits) => expect(creditsNeeded(booked)).toBe(credits));

test('a room for two costs as much as a live class', () => {
  const {FourStudent, TwoStudent, OneStudent} = RoomTypeId;
  expect([FourStudent, TwoStudent, OneStudent].map(room => priceOf(room).price)).toEqual([35, 125, 125]);
});

test.each([
  ['zh', ['小班学习次数', '一人班学习次数']],
  ['en', ['1:4Credit', '1:1Credit']],
  ['ja', ['少人数チケット', '1:1チケット']],
])('the names of credits in %s', async (language, names) => {
  await setLanguage(language);
  expect([RoomTypeId.FourStudent, RoomTypeId.OneStudent].map(roomTypeId => creditName({roomTypeId}))).toEqual(names);
});
