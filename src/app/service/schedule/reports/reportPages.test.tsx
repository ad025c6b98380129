import {fireEvent, render, screen} from '@testing-library/react';
import type {ReactElement} from 'react';
import {serve} from '@test/serve';
import {ImageGallery} from '@/app/components/kit/image-gallery/ImageGallery';
import {iconLabel} from '@/app/components/kit/icon/iconLabels';
import type {Routes} from '@/app/navigation/routeTable';
import {setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import * as clipboard from '@/platform/clipboard';
import {userModel} from '@/models/user/userModel';
import {ClassedReportPage} from './ClassedReportPage';
import {ReachClassedReportPage} from './ReachClassedReportPage';
import {ReadingClassedReportPage} from './ReadingClassedReportPage';

const mockPush = jest.fn();
const mockNavigate = jest.fn();
const mockBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({push: mockPush, navigate: mockNavigate, goBack: mockBack}),
}));
jest.mock('@/app/components/kit/stars/Stars', () => ({
  Stars: ({number, total = 5}: {number: number; total?: number}) => ` ${number} of ${total}. `,
}));
jest.mock('@/app/components/kit/voice-pill/VoicePill', () => ({VoicePill: () => ' voice. '}));
jest.mock('@/app/components/tests/radar-chart/RadarChart', () => ({RadarChart: () => ' chart. '}));

/** The service's kinds of rooms. */
const [ROOM_FOR_FOUR, ONE_TO_ONE] = [2, 20];
const DAY = 24 * 3600;
const beginAt = 1_772_600_000;
const {ENGLISH, MATH, MATH_K12, ELOQUENCE, PIANO, READ_SPECULATIVE} = APP_IDS;
const lesson = {id: 5, name: '12', logoHDUri: '/pond.jpg', coverUri: '/cover.jpg', logoUri: '/logo.jpg'};
const course = {id: 6, name: '课程', nameEn: 'Course', seriesId: 1};
const classOf = (appId: APP_IDS, review?: object) =>
  ({
    roomId: 9,
    beginAt,
    endAt: beginAt + 1500,
    course,
    lesson,
    appId,
    review,
    teacherId: 4,
  }) as Routes['ClassedReportPage'];

async function open(page: ReactElement, review: object, progress: object = {lessonId: 5}) {
  setCountryByKey('CN');
  serve({
    'GET /s/user': {id: 7, nickname: 'Nina', registeredAt: beginAt - 30.5 * DAY},
    'GET /schools/lessons/minutes': {minutes: 440},
    'GET /diamonds/rooms/9': {diamonds: 17},
    'GET /tests/vocabulary': [{vocabulary: 'pond', rate: 0.5}],
    'GET /progress/courses/6/lessons/5': progress,
    'GET /coins/executionForce': {},
    'GET /rooms/9/review': {review},
    'GET /reviews/reach/rooms/9': review,
    'GET /s/graphql': {data: {teacher: {nickname: 'Bach'}}},
  });
  await userModel.getUserInfo();
  const view = render(page);
  await screen.findByText(/Nina|24/);
  return view;
}
const read = () => document.body.textContent!;

const review = {
  ...{overall: 'A+', recordText: 'Well done', participation: '2', expression: 3, logicality: 1},
  ...{
    attention: 5,
    knowledge: 4,
    discipline: 1,
    confidence: 2,
    expressWill: 3,
    imitationAbility: 4,
    linguisticLogic: 5,
  },
  ...{wordsHandle: 0, accuracy: 1, rhythm: 2, proficiency: 3, expressiveness: 0, listening: 5, express: 4},
  ...{readAndUnderstand: 3, commendLevel: 'L4', pianoScores: [{scoreName: 'Waltz'}], recordUrl: '/voice.mp3'},
};
const school = '注意力 5 of 5. 知识掌握 4 of 5. 参与度 2 of 5. 表达能力 3 of 5. ';
const speech = ' 2 of 3. 参与度 3 of 3. 表达力 1 of 3. 逻辑性';
const reading = '纪律 1 of 5. 论述信心 2 of 5. 表达意愿 3 of 5. 模仿能力 4 of 5. 语言逻辑 5 of 5. 语句运用 0 of 5. ';
const piano = '准确度 1 of 3. 节奏感 2 of 3. 熟练度 3 of 3. 表现力 0 of 3. ';

test.each([
  ['English', ENGLISH, ['课程 - Lesson12', ' 2 of 3. 参与度17钻石', 'pond 2 of 3. ']],
  ['thinking', MATH, ['课程 - Lesson 12', school]],
  ['school math', MATH_K12, ['课程 - Lesson 12', school]],
  ['speech', ELOQUENCE, ['课程 - 12', speech]],
  ['Chinese reading', READ_SPECULATIVE, ['课程 - Lesson 12', reading]],
  ['piano', PIANO, ['Waltz', piano, 'Bach voice. ']],
])('a parent reads how a class of %s went', async (_, appId, own) => {
  // The teacher may not have written it yet.
  const {unmount} = await open(<ClassedReportPage {...classOf(appId)} />, {});
  expect(read()).not.toContain('综合评价');
  unmount();
  await open(<ClassedReportPage {...classOf(appId, review)} />, review);
  for (const text of ['Nina440 分钟', '30 天', 'A+综合评价', 'Well done', ...own]) expect(read()).toContain(text);
});

test.each([
  [
    'an advanced class',
    () => <ReachClassedReportPage {...classOf(ENGLISH)} />,
    {
      remark: 'Well done',
      images: ['/class.jpg'],
      score: [{title: 'Reading', subTitle: 'aloud', evaluation: [{point: 'Speed', v: 2}]}],
    },
    ['课程 - Lesson12', 'Nina440 分钟', 'Reading（aloud）Speed 2 of 3. '],
  ],
  [
    // A message that opens it knows the room only.
    'a reading class',
    () => <ReadingClassedReportPage roomId={9} />,
    review,
    ['Nina听力 5 of 5. 表达 4 of 5. 认读与理解 3 of 5. 推荐级别L4'],
  ],
])('a parent reads how %s went, once the teacher has written it', async (_, renderPage, written, own) => {
  const {unmount} = await open(renderPage(), {});
  // The text has two lines.
  const isToCome = () => read().includes(chain.report.empty);
  expect(isToCome()).toBe(true);
  unmount();
  await open(renderPage(), written);
  for (const text of ['Well done', ...own]) expect(read()).toContain(text);
  expect(isToCome()).toBe(false);
});

test('the report of an English class leads to its exercises, and shows their result afterwards', async () => {
  const page = <ClassedReportPage {...classOf(ENGLISH, review)} />;
  const {unmount} = await open(page, review);
  const exercises = () => screen.queryByRole('button', {name: chain.report.doHomework});
  fireEvent.click(exercises()!);
  expect(mockNavigate.mock.calls).toEqual([['TestPage', expect.objectContaining({courseId: 6, lessonId: 5})]]);
  expect(read()).not.toContain('chart');
  unmount();
  // The scores come a little later.
  const withoutScores = await open(page, review, {lessonId: 5, testProgress: 100});
  expect([exercises(), read()]).toEqual([null, expect.not.stringContaining('chart')]);
  withoutScores.unmount();
  await open(page, review, {lessonId: 5, testProgress: 100, testSummary: {overall: 90}});
  expect([exercises(), read()]).toEqual([null, expect.stringContaining('chart')]);
});

test.each([
  ['alone, skill by skill', ONE_TO_ONE, 'Notes :Read page 6', 'Well done'],
  ['in a group, in one piece', ROOM_FOR_FOUR, 'Well done', 'Read page 6'],
])('a parent copies what the teacher wrote about a child that learns %s', async (_, room, shown, hidden) => {
  const copy = jest.spyOn(clipboard, 'copyText').mockClear().mockResolvedValue(true);
  const written = {...review, notes: 'Read page 6'};
  await open(<ClassedReportPage {...classOf(ENGLISH, written)} roomTypeV2={{id: room, name: ''}} />, written);
  expect([read().includes(shown), read().includes(hidden)]).toEqual([true, false]);
  fireEvent.click(screen.getByRole('button', {name: chain.report.copy}));
  expect(copy).toHaveBeenCalledWith(expect.stringContaining(shown.replace(/^.*:/, '')));
});

test('a parent looks at what to practise on the piano', async () => {
  const show = jest.spyOn(ImageGallery, 'show').mockReturnValue(undefined as never);
  await open(<ClassedReportPage {...classOf(PIANO, review)} />, {...review, images: ['/a.jpg', '/b.jpg']});
  fireEvent.click(screen.getByRole('button', {name: /2$/}));
  expect(show).toHaveBeenCalledWith([expect.stringContaining('a.jpg'), expect.stringContaining('b.jpg')], 1);
});

test('a parent shares a report with its figures, and leaves it', async () => {
  await open(<ClassedReportPage {...classOf(MATH, review)} />, review);
  fireEvent.click(screen.getAllByRole('button', {name: iconLabel('share')})[0]!);
  const shareData = {minutes: 440, beginAt, review, appId: MATH, seriesId: course.seriesId};
  expect(mockPush.mock.calls).toEqual([
    ['RecommendGiftPage', {event: expect.any(String), shareData: expect.objectContaining(shareData)}],
  ]);
  fireEvent.click(screen.getByRole('button', {name: iconLabel('back')}));
  expect(mockBack).toHaveBeenCalled();
});
