import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import * as classroom from '@/app/components/classes/classroom/enterClassroom';
import {GiftEggAnimation} from '@/app/components/kit/animate-jeweleggs/GiftEggAnimation';
import {Toast} from '@/app/components/kit/toast/Toast';
import {VideoPlayer} from '@/app/components/kit/video-player/VideoPlayer';
import * as navigation from '@/app/navigation/navigate';
import {GIFT_VIDEO_STORAGE} from '@/constants/storageKeys';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import type {AppointmentHistoryRecord} from '@/models/appointment/appointmentRecords';
import {userModel} from '@/models/user/userModel';
import {nowSeconds} from '@/utils/dates';
import {storage} from '@/utils/storage';
import type {MoreMenuEntry} from '../components/schedule-card/MoreMenuPopover';
import {FinishedClassCard} from './FinishedClassCard';

jest.mock('../components/schedule-card/MoreButton', () => ({
  MoreButton: ({links}: {links: MoreMenuEntry[]}) =>
    links
      .filter(({show}) => show)
      .map(({title, onPress}) => <button key={title} aria-label={title} onClick={onPress} />),
}));

const {ENGLISH, MATH, ART} = APP_IDS;
/** The service's room for four children. */
const ROOM_FOR_FOUR = 2;
/** The service's rooms of a class: the child's own, and the one with the recording. */
const [ROOM, RECORDED_ROOM] = [9, 90];

const classOf = (appId: APP_IDS, progress: object, lesson?: object) =>
  ({
    ...{id: 1, roomId: ROOM, appId, beginAt: nowSeconds() - 3600, roomTypeV2: {id: ROOM_FOR_FOUR}},
    lesson: {id: 5, name: '12', bonusScene: ['/gift.mp4'], ...lesson},
    course: {id: 6, name: '', nameEn: '', seriesId: 1},
    progress: {lessonId: 5, ...progress},
  }) as unknown as AppointmentHistoryRecord;

test.each([
  ['a class of English asks for the exercises first', ENGLISH, {}, {}, chain.common.review],
  ['the end of a unit asks for its test first', ENGLISH, {}, {review: true}, chain.common.unitTest],
  [
    'a class of English opens after the exercises',
    ENGLISH,
    {testProgress: 100, testSummary: {overall: 90}},
    {},
    'gift',
  ],
  ['a class of thinking opens at once', MATH, {}, {}, 'gift'],
])('the gift of %s', (_, appId, progress, lesson, outcome) => {
  const seen: string[] = [];
  jest.spyOn(Toast, 'show').mockImplementation(text => void seen.push(String(text)) as never);
  jest.spyOn(GiftEggAnimation, 'show').mockImplementation(() => void seen.push('gift') as never);
  render(<FinishedClassCard record={classOf(appId, progress, lesson)} pageType="" />);
  fireEvent.click(screen.getByText(chain.schedule.unlock));
  expect(seen).toEqual([expect.stringContaining(outcome)]);
});

test.each([
  ['English', ENGLISH, {}, [chain.schedule.lessonEvaluation, chain.schedule.videoPlayback]],
  [
    'art, of a family that pays for it',
    ART,
    {[ART]: {level: 1, vip: true}},
    [chain.schedule.lessonEvaluation, chain.schedule.videoPlayback],
  ],
  ['art, of another family', ART, {[ART]: {level: 1}}, [chain.schedule.lessonEvaluation]],
])('after a class of %s a parent can rate it, and perhaps watch it again', async (_, appId, userApps, entries) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockClear().mockResolvedValue();
  const replay = jest.spyOn(classroom, 'enterPlaybackClassroom').mockClear().mockImplementation();
  serve({'GET /s/user': {id: 7, userApps}});
  await userModel.getUserInfo();
  render(<FinishedClassCard record={classOf(appId, {roomId: RECORDED_ROOM})} pageType="" />);
  const menu = screen.getAllByLabelText(/./).filter(({tagName}) => tagName === 'BUTTON');
  expect(menu.map(entry => entry.getAttribute('aria-label'))).toEqual(entries);
  menu.forEach(entry => fireEvent.click(entry));
  expect(navigate.mock.calls).toEqual([['CommentPage', {appointmentId: 1, appId}]]);
  expect(replay.mock.calls.map(([lessonId, roomId]) => [lessonId, roomId])).toEqual(
    entries.slice(1).map(() => [5, RECORDED_ROOM]),
  );
});

test('a gift that was watched is in the menu of its class', async () => {
  const play = jest.spyOn(VideoPlayer, 'show').mockImplementation();
  const record = classOf(ENGLISH, {testProgress: 100});
  storage.save(GIFT_VIDEO_STORAGE, true, null, String(record.lesson!.id));
  render(<FinishedClassCard record={record} pageType="" />);
  expect(screen.queryByText(chain.schedule.unlock)).toBeNull();
  fireEvent.click(screen.getByRole('button', {name: chain.schedule.bonusVideo}));
  expect(play).toHaveBeenCalledWith(expect.stringContaining('gift.mp4'), expect.anything());
});

test.each([
  ['a lesson without a gift has no egg', classOf(ENGLISH, {}, {id: 6, bonusScene: undefined})],
  ['a class without a course is shown, too', {...classOf(ENGLISH, {}), course: undefined}],
])('%s', (_, record) => {
  render(<FinishedClassCard record={record} pageType="" />);
  screen.getByText('Lesson 12');
  expect(screen.queryByText(chain.schedule.unlock)).toBeNull();
});
