import {fireEvent, render, screen} from '@testing-library/react';
import {GiftEggAnimation} from '@/app/components/kit/animate-jeweleggs/GiftEggAnimation';
import {Toast} from '@/app/components/kit/toast/Toast';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import type {AppointmentHistoryRecord} from '@/models/appointment/appointmentRecords';
import {FinishedClassCard} from './FinishedClassCard';

const {ENGLISH, MATH} = APP_IDS;

test.each([
  ['a class of English asks for the exercises first', ENGLISH, {}, 'tip'],
  ['a class of English opens after the exercises', ENGLISH, {testProgress: 100, testSummary: {overall: 90}}, 'gift'],
  ['a class of thinking opens at once', MATH, {}, 'gift'],
])('the gift of %s', (_, appId, progress, outcome) => {
  const seen: string[] = [];
  jest.spyOn(Toast, 'show').mockImplementation(() => void seen.push('tip') as never);
  jest.spyOn(GiftEggAnimation, 'show').mockImplementation(() => void seen.push('gift') as never);
  const record = {
    id: 1,
    appId,
    beginAt: 1_700_000_000,
    lesson: {id: 5, name: '12', bonusScene: ['/gift.mp4']},
    course: {id: 6, name: '', nameEn: '', seriesId: 1},
    progress: {lessonId: 5, ...progress},
    roomTypeV2: {id: RoomTypeId.FourStudent},
  } as unknown as AppointmentHistoryRecord;
  render(<FinishedClassCard record={record} pageType="" />);
  fireEvent.click(screen.getByText(chain.schedule.unlock));
  expect(seen).toEqual([outcome]);
});
