import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import * as classroom from '@/app/components/classes/classroom/enterClassroom';
import {Alert} from '@/app/components/kit/alert/Alert';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {Toast} from '@/app/components/kit/toast/Toast';
import {VideoPlayer} from '@/app/components/kit/video-player/VideoPlayer';
import * as schoolMath from '@/app/components/lessons/lesson-actions/schoolMath';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {COUNTRY_CN, setCountryByKey} from '@/constants/countries';
import {STORAGE_TOKEN} from '@/constants/storageKeys';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {resetStore} from '@/models/core/Model';
import {storage} from '@/utils/storage';
import {LessonDetailPage} from './LessonDetailPage';

jest.mock('@/app/navigation/navigate');
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
const alert = jest.spyOn(Alert, 'show').mockImplementation();
const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockResolvedValue();

/** The service's ids of the subjects and their series. */
const [ART, MATH, SPEECH, SCHOOL_MATH, READING] = [2, 3, 6, 16, 18];
const [DRAWING, PUZZLES, SPEAKING, MATH_AT_SCHOOL, CHINESE] = [17, 39, 33, 38, 56];

beforeEach(() => {
  resetStore();
  setCountryByKey(COUNTRY_CN);
  signIn();
});

/** The service's id of a room for four children. */
const FOUR_SEATS = 2;

/** The service's number for a class that was taught in Chinese. */
const CHINESE_TEACHER = 1;

/** Each test has a lesson of its own, since the app keeps the lessons that it has loaded. */
let lessonId = 10;
type Opened = {
  seriesId?: number;
  lesson?: object;
  progress?: object;
  classes?: object[];
  /** The recorded parts of its class. */
  replays?: number[];
  enabled?: boolean;
  params?: object;
};

/** Opens the page of a lesson. `classes` are those that the child has booked for it. */
async function openLesson(
  appId: number,
  {seriesId = 0, lesson, progress, classes = [], replays = [], enabled = true, params}: Opened,
) {
  lessonId += 1;
  const course = {id: 9, name: 'Course 1', seriesId, level: 1};
  const own = {id: lessonId, name: 'Sun', description: 'A warm day', published: true, ...lesson};
  serve({
    'GET /s/user': {id: 7, userApps: {[appId]: {level: 1, version: 1}}},
    'GET /s/progress/courses': [{...course, enabled}],
    'GET /s/progress/courses/*/lessons/*': {lessonId, status: 'book', ...progress},
    'GET /courses/lessons/*': {...own, chapter: {id: 1, course}},
    'GET /available/lessons': {thisMonthLessons: [lessonId], weekLessons: [[lessonId]]},
    'GET /s/graphql': {data: {incomingAppointments: classes.map(booked => ({...booked, lesson: own, course}))}},
    'GET /studentWorkReview/latest': {},
    'GET /tests/last': [],
    'GET /appointments/history': {result: []},
    'GET /lessons/*/homework': [],
    'GET /lessons/*/tests': {testv2: [{}]},
    'GET /appointments/reviews': {cn: {id: 5, roomId: 6, lessonId, courseId: 9, unlocked: replays.length > 0}},
    'GET /roomRecords/lessonRooms': {
      [lessonId]: replays.map(videoIndex => ({videoIndex, teacherType: CHINESE_TEACHER})),
    },
  });
  const page = render(<LessonDetailPage appId={appId} courseId={9} lessonId={lessonId} {...params} />, {
    wrapper: OverlayHost,
  });
  await screen.findAllByText('Sun');
  return page;
}

test.each([
  ['art', ART, DRAWING],
  ['puzzles', MATH, PUZZLES],
  ['speech', SPEECH, SPEAKING],
  ['school math', SCHOOL_MATH, MATH_AT_SCHOOL],
  ['reading', READING, CHINESE],
])('the page of a lesson of %s books it, and opens the booking by itself where that was asked for', async (...row) => {
  const [, appId, seriesId] = row;
  await openLesson(appId, {seriesId, params: {showScheduleSheet: true}});
  // Thinking names its lessons only by their theme.
  screen.getByRole('heading', {name: appId === MATH ? 'A warm day' : 'Sun'});
  const asked = expect.objectContaining({courseId: 9, lessonId, appId, seriesId, appointmentId: 0});
  expect(sheet.mock.calls).toEqual([[asked]]);
  fireEvent.click(screen.getByText(chain.appointment.bookButton));
  expect(sheet.mock.calls).toEqual([[asked], [asked]]);
});

test.each([1, 4, 8])(
  'a booked class for %s shows who comes and when, and can be moved or cancelled',
  async maxStudent => {
    const beginAt = new Date('2999-03-04T16:30').getTime() / 1000;
    const room = {id: 3, maxStudent, students: [{id: 7, nickname: 'Mia', localNickname: '米娅'}]};
    await openLesson(ART, {seriesId: DRAWING, classes: [{id: 1, beginAt, room, roomTypeV2: {id: FOUR_SEATS}}]});
    screen.getByText('16:30');
    screen.getByText(/^03-04 /);
    screen.getByText('米娅');
    expect(screen.queryAllByText(chain.appointment.emptySeat)).toHaveLength(maxStudent - 1);
    expect(screen.queryByText(chain.appointment.bookButton)).toBeNull();
    fireEvent.click(screen.getByText(chain.appointment.operationChangeTime));
    expect(sheet.mock.calls).toEqual([[expect.objectContaining({appointmentId: 1, lessonId, appId: ART})]]);
    fireEvent.click(screen.getByText(chain.appointment.operationCancel));
    expect(alert.mock.calls).toEqual([[expect.objectContaining({content: chain.appointment.cancelConfirmTips})]]);
  },
);

test.each([
  [
    'A lesson',
    {},
    {preTestProgress: 100},
    [
      [TestType.Preview, true],
      [TestType.Normal, false],
    ],
  ],
  ['The review of a unit', {review: true}, {status: 'none', testProgress: 100}, [[TestType.Unit, false]]],
])('%s of school math has its own exercises, for children who learn it', async (_, lesson, progress, exercises) => {
  const open = jest.spyOn(schoolMath, 'openSchoolMathExercise').mockResolvedValue();
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  for (const enabled of [true, false]) {
    const {unmount} = await openLesson(SCHOOL_MATH, {seriesId: MATH_AT_SCHOOL, lesson, progress, enabled});
    // A review has no class: it is done once its test is.
    expect(screen.queryAllByText(chain.lessonStatus.done)).toHaveLength(Number('review' in lesson));
    screen.getAllByRole('button', {name: /预习|练习|测试/}).forEach(tile => fireEvent.click(tile));
    unmount();
  }
  const opened = exercises.map(([testType, isDone]) => [{courseId: 9, lessonId: lessonId - 1, testType}, {isDone}]);
  expect(open.mock.calls).toEqual(opened);
  expect(toast.mock.calls).toEqual(exercises.map(() => [chain.lesson.notStudyingCourse]));
});

test('a child watches the second part of a class in school math again', async () => {
  const enter = jest.spyOn(classroom, 'enterClassroom').mockResolvedValue();
  await openLesson(SCHOOL_MATH, {seriesId: MATH_AT_SCHOOL, replays: [1, 2]});
  const parts = await screen.findAllByRole('button', {name: /智学课/});
  await act(async () => fireEvent.click(parts[1]));
  expect(enter.mock.calls).toEqual([[expect.objectContaining({roomId: 6, lessonId, videoIndex: 2})]]);
});

test('a family reads what its child learns in a lesson', async () => {
  await openLesson(READING, {seriesId: CHINESE, lesson: {description: 'Read aloud\n\nAsk why'}});
  screen.getByText('1.Read aloud');
  screen.getByText('2.Ask why');
});

test('a film of a thinking lesson plays, and is ticked from then on', async () => {
  const play = jest.spyOn(VideoPlayer, 'show').mockReturnValue(undefined as never);
  await openLesson(MATH, {seriesId: PUZZLES, lesson: {previewHDWithName: [{name: 'Film', uri: '/film.mp4'}]}});
  fireEvent.click(screen.getByRole('button', {name: 'Film'}));
  expect(play.mock.calls).toEqual([[expect.stringMatching(/\/film.mp4$/), expect.anything()]]);
  screen.getByRole('button', {name: /^Film.*已完成$/});
});

test('a guest who comes by a link is asked to sign in before it sees the lesson', async () => {
  storage.remove(STORAGE_TOKEN);
  resetStore();
  render(<LessonDetailPage appId={ART} courseId={9} lessonId={1} />);
  await screen.findByText(chain.goLogin.title);
});
