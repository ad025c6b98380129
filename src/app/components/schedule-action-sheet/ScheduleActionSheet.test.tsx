import {act, fireEvent, render, screen} from '@testing-library/react';
import {lost, offline, serve} from '@test/serve';
import {navigationRef} from '@/app/navigation/navigate';
import * as openPage from '@/app/navigation/openPage';
import {setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {tokenModel} from '@/models/passport/tokenModel';
import {resetStore} from '@/models/core/Model';
import {changeSignIn} from '@/models/core/signIn';
import {productSummaryModel} from '@/models/product/productSummaryModel';
import {Alert} from '../kit/alert/Alert';
import {pageWaits} from '../kit/loading/Loading';
import {OverlayHost} from '../kit/overlay/overlays';
import {Toast} from '../kit/toast/Toast';
import type {ScheduleSheetParams} from './params';
import {ScheduleActionSheet} from './ScheduleActionSheet';

/** The service's ids of rooms for four children and for one. */
const [FOUR_SEATS, ONE_SEAT] = [2, 7];
/** Its number for a child who may learn from all teachers. */
const ALL_TEACHERS = 2;
const [CREDITS, WALLET] = [0, 1];
const {ART, ENGLISH} = APP_IDS;
/** A lesson for which the school sends teaching aids. */
const NEEDS_AIDS = 5722;
const at = (time: string) => new Date(`2026-03-04T${time}`).getTime() / 1000;
const slot = (id: number, time: string, remainSeat: number) => ({
  ...{id, beginAt: at(time), remainSeat, status: remainSeat ? 1 : 0},
  roomType: {id: FOUR_SEATS},
});

const family = {wallet: {} as object, credits: 1 as number | undefined};
let classes: unknown;
/** Those for one child, if they are at other times. */
let classesForOne: unknown;
let answer: object | undefined;
let sent: [path: string, body: unknown][];
let told: unknown[];
let booked: unknown[];
let teachersAskedFor: unknown;
/** Who teaches the booked class. */
const teacher = {id: 11, nickname: 'Grace'};

beforeEach(() => {
  jest.useFakeTimers({now: at('09:00') * 1000});
  resetStore();
  setCountryByKey('CN');
  Object.assign(family, {wallet: {}, credits: 1});
  classes = [slot(51, '18:00', 2), slot(52, '19:00', 0)];
  [sent, told, booked] = [[], [], []];
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(undefined);
  jest.spyOn(Toast, 'show').mockImplementation(text => told.push(text) as never);
  jest.spyOn(Toast, 'showIcon').mockImplementation(text => told.push(text) as never);
  [answer, classesForOne] = [undefined, undefined];
  const note = ({url, body}: {url: string; body?: unknown}) => {
    sent.push([url.replace(/^.*\/s\//, ''), body]);
    return answer;
  };
  serve({
    'GET /s/user': {id: 1, version: ALL_TEACHERS},
    'GET /wallet/balance': () => family.wallet,
    'GET /products/summary': () => (family.credits === undefined ? offline : {left: family.credits}),
    'GET /schedules/holidays': [],
    'GET /lessons/*/schedules': ({query}) => (query.roomTypeId === ONE_SEAT && classesForOne) || classes,
    'GET /products/left': {total: 2, totalLeft: 2},
    'GET /graphql': ({query}) => {
      const {query: asked, variables} = query as {query: string; variables: string};
      if (!asked.includes('recommendationTeachersV2')) return {data: {incomingAppointments: booked}};
      teachersAskedFor = JSON.parse(variables);
      const free = [teacher, {id: 12, nickname: 'Emma'}];
      return {data: {recommendationTeachersV2: free.map(one => ({teacherId: one.id, teacher: one}))}};
    },
    'POST /schedules/*/appointments': note,
    'POST /appointments/*/changeSchedule': note,
    'POST /appointments/*/changeTeacher': note,
  });
});
afterEach(() => {
  act(() => void ScheduleActionSheet.remove());
  jest.useRealTimers();
});

/** What appears in between starts its own timers, and the price is in sight for a moment before it can be paid. */
async function settle() {
  for (const ms of [100, 400, 1100]) await act(() => jest.advanceTimersByTimeAsync(ms));
}
async function open(params: Partial<ScheduleSheetParams> = {}) {
  render(<OverlayHost />);
  await act(async () => void ScheduleActionSheet.show({lessonId: 7, appId: ENGLISH, ...params}));
  await settle();
}
const button = (name: string) => screen.queryByLabelText(name) ?? screen.getByText(name);
async function press(name: string) {
  fireEvent.click(button(name));
  await settle();
}

const sheetText = () => screen.getByRole('dialog').textContent?.replace(/\s+/g, ' ');

const {full, notFull, confirmTime, confirmChange, confirmAppointment} = chain.appointment;

test.each([
  ['just enough credits', ENGLISH, {wallet: {}, credits: 1}, CREDITS],
  ['just enough money', ENGLISH, {wallet: {totalBalance: 35}, credits: 0}, WALLET],
  ['credits for art, and money that buys only English,', ART, {wallet: {totalBalance: 500}, credits: 1}, CREDITS],
])('a family that has %s books a class with them', async (_, appId, has, payByWallet) => {
  Object.assign(family, has);
  await open({appId});
  expect(button(`19:00 ${full}`).getAttribute('aria-disabled')).toBe('true');
  await press(`18:00 ${notFull}`);
  const chosen = screen.getAllByRole('button', {pressed: true}).map(one => one.getAttribute('aria-label'));
  expect(chosen).toEqual(['今 3月4日 星期三', `18:00 ${notFull}`]);
  expect(sheetText()).toContain('3月4日 18:00 周三');
  await press(confirmTime);
  await press(confirmAppointment);
  expect(sent).toEqual([['schedules/51/appointments', expect.objectContaining({payByWallet})]]);
  expect([told, screen.queryByRole('dialog')]).toEqual([[chain.appointment.bookSuccessTips], null]);
  // What the family has left is read again.
  expect(productSummaryModel.state.root.left).toBe(has.credits);
});

test.each([
  ['is chosen already', 2, 1],
  ['can’t be booked if it is full', 0, 0],
])('the only class of a day %s', async (_, remainSeat, pages) => {
  classes = [slot(51, '18:00', remainSeat)];
  await open();
  await press(confirmTime);
  expect(screen.queryAllByText(confirmAppointment)).toHaveLength(pages);
});

test('a parent who wants a class for one child gets the times of such classes, which money doesn’t buy', async () => {
  family.wallet = {totalBalance: 500};
  classesForOne = [slot(61, '17:00', 1), slot(62, '17:30', 1)];
  await open();
  await press('一人班');
  expect(screen.queryByLabelText(`18:00 ${notFull}`)).toBeNull();
  await press(`17:30 ${notFull}`);
  await press(confirmTime);
  await press(confirmAppointment);
  expect(sent).toMatchObject([['schedules/62/appointments', {payByWallet: CREDITS}]]);
});

test('a booked class is marked among the times, and moves to another one', async () => {
  classes = [slot(51, '18:00', 2), slot(52, '19:00', 0), slot(53, '20:00', 0)];
  booked = [{id: 5, scheduleId: 52, lesson: {id: 7}, roomTypeV2: {id: FOUR_SEATS}}];
  await appointmentModel.getAppointment();
  const onClosePress = jest.fn();
  const names = {lessonName: '池塘边', courseName: '英语 L1'};
  await open({appointmentId: 5, scheduleId: 52, roomTypeId: FOUR_SEATS, status: 1, onClosePress, ...names});
  for (const name of Object.values(names)) screen.getByText(name);
  await press(`19:00 ${chain.lessonStatus.booked}`);
  await press(`20:00 ${full}`);
  expect(told).toEqual([chain.lessonStatus.booked]);
  // A room for one child isn't what the family paid.
  await press('一人班');
  await press(`18:00 ${notFull}`);
  await press(confirmChange);
  expect([sent, screen.getByRole('alertdialog').textContent]).toEqual([[], expect.stringContaining('四人班')]);
  await press(chain.common.confirm);
  await press('四人班');
  await press(`18:00 ${notFull}`);
  await press(confirmChange);
  expect(sent).toEqual([['appointments/5/changeSchedule', {toScheduleId: 51}]]);
  expect([told.at(-1), screen.queryByRole('dialog')]).toEqual([chain.appointment.changeSuccessTips, null]);
  expect(onClosePress).toHaveBeenCalledTimes(1);
});

test.each([
  ['is booked if it stands among the child’s classes', 51, 0],
  ['isn’t booked if only another one stands there', 40, 1],
])('after a lost answer, a class %s', async (_, scheduleId, sheets) => {
  booked = [{id: 5, scheduleId, beginAt: at('18:00')}];
  answer = lost;
  await open();
  await press(`18:00 ${notFull}`);
  await press(confirmTime);
  await press(confirmAppointment);
  expect(told).toEqual(sheets ? [] : [chain.appointment.bookSuccessTips]);
  expect(screen.queryAllByRole('dialog')).toHaveLength(sheets);
});

test.each([
  ['reads it before the class is booked', {}, 1],
  ['doesn’t read it again when the class is moved', {appointmentId: 5}, 0],
])('a family whose child needs teaching aids for a lesson %s', async (_, params, notices) => {
  const alert = jest.spyOn(Alert, 'show').mockImplementation();
  await open({lessonId: NEEDS_AIDS, ...params});
  expect(alert).toHaveBeenCalledTimes(notices);
  alert.mockRestore();
});

test('if it isn’t known how a class can be paid, a parent reads it and can go on at the next press', async () => {
  jest.spyOn(tokenModel, 'hasSignInEnded').mockResolvedValue(false);
  await open();
  await press(`18:00 ${notFull}`);
  family.wallet = offline;
  await press(confirmTime);
  expect([told, screen.queryByText(confirmAppointment)]).toEqual([[chain.common.netError], null]);
  family.wallet = {};
  await press(confirmTime);
  screen.getByText(confirmAppointment);
});

test('a class can be given to another teacher who is free at its time', async () => {
  await open({appointmentId: 5, isAppointmentByTeacher: true, status: 1, teacher, scheduleBeginAt: at('19:00')});
  expect(screen.queryByText('Grace')).toBeNull();
  await press(`${chain.lessonStatus.book} Emma`);
  expect(teachersAskedFor).toMatchObject({beginAt: at('19:00'), lessonId: 7});
  expect(sent).toEqual([['appointments/5/changeTeacher', {teacherId: 12}]]);
  expect([told, screen.queryByRole('dialog'), pageWaits.getState().waits]).toEqual([
    [chain.appointment.changeSuccessTips],
    null,
    [],
  ]);
});

test('if class times can’t be loaded, a press tries again, and a day without any says so', async () => {
  const times = classes;
  classes = offline;
  await open();
  classes = times;
  await press(chain.common.netError);
  button(`18:00 ${notFull}`);
  await press('3月5日 星期四');
  screen.getByText(chain.appointment.emptyTitle);
});

test('the sheet of one child closes when another is chosen', async () => {
  await open();
  act(() => changeSignIn());
  await settle();
  expect(screen.queryByRole('dialog')).toBeNull();
});

test.each([
  ['a family can’t book the third lesson with a trial of art, and reads why', '3.向日葵', 2, 0],
  ['a family can book the second one', '2.小雨伞', 2, 1],
  ['a family with other credits can book the third one', '3.向日葵', 3, 1],
  ['a family whose credits aren’t known now can book it too', '3.向日葵', undefined, 1],
])('%s', async (_, ownName, credits, sheets) => {
  family.credits = credits;
  await open({appId: ART, ownName});
  expect([told.length, screen.queryAllByRole('dialog').length]).toEqual([1 - sheets, sheets]);
});

test('no sheet opens over a page that the family has gone on to', async () => {
  const watchPage = jest.spyOn(openPage, 'watchPage').mockReturnValue(() => false);
  await open({appId: ART, ownName: '2.小雨伞'});
  expect(screen.queryByRole('dialog')).toBeNull();
  watchPage.mockRestore();
});
