import {fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {navigate} from '@/app/navigation/navigate';
import {COUNTRY_CN, setCountryByKey} from '@/constants/countries';
import {STORAGE_COURSE_LIST_SORT_TIPS} from '@/constants/storageKeys';
import {chain} from '@/localization/catalogue';
import {resetStore} from '@/models/core/Model';
import {storage} from '@/utils/storage';
import {CoursePage} from './CoursePage';
import {CourseTabList} from './CourseTabList';

jest.mock('@/app/navigation/navigate');
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The service's ids of subjects, of series, and of the kind of camps that teach phonics. */
const [ENGLISH, ART, PICTURE_BOOKS] = [0, 2, 19];
const [GENERAL, PHONICS, DRAWING, CAMP, READING] = [1, 3, 17, 45, 152];
const PHONICS_CAMP = 4;

const course = (id: number, seriesId: number, more: object = {}) => ({id, seriesId, active: true, ...more});
const answers: Parameters<typeof serve>[0] = {
  'GET /s/my/products/app': [ENGLISH, ART, PICTURE_BOOKS],
  'GET /s/progress/courses': [
    course(4, GENERAL, {level: 4, finishedLessons: 18, totalLessons: 204}),
    course(15, PHONICS, {level: 2, finishedLessons: 12, totalLessons: 12}),
    course(171, DRAWING, {level: 2, totalLessons: 96}),
    course(526, READING, {name: 'Reading A'}),
  ],
  'GET /courses': [],
  'GET /s/graphql': {data: {incomingAppointments: [], appointmentHistory: {total: 0, result: []}}},
  'GET /s/user': {id: 7, level: 4, oneOnOne: 0, userApps: {[ART]: {level: 2}}},
  'GET /s/camps/my': {result: [{id: 8, type: PHONICS_CAMP, status: 0, courseId: 451, beginAt: 0, endAt: 10}]},
  'GET /popup-activity/data.json': [],
};

beforeEach(() => {
  resetStore();
  setCountryByKey(COUNTRY_CN);
  storage.save(STORAGE_COURSE_LIST_SORT_TIPS, true, null);
});

const card = (name: string) => screen.getByText(name).closest('button')!;
const {englishMajor, englishPhonics, englishReading, phonicsDaily, artCourse, complete} = chain.course;

test('each card of a child says how far it is, and leads to its lessons', async () => {
  serve(answers);
  render(<CourseTabList />, {wrapper: OverlayHost});
  await screen.findByText(englishMajor);
  const cards = [
    [englishMajor, /L4 18\/204$/, {appId: ENGLISH, seriesId: GENERAL, isOneOnOne: false}],
    [englishReading, /Reading A $/, {appId: ENGLISH, seriesId: READING, isOneOnOne: false}],
    [phonicsDaily, /./, {appId: PICTURE_BOOKS, seriesId: CAMP, campId: 8}],
    [artCourse, /L2 0\/96$/, {appId: ART, seriesId: DRAWING}],
    [englishPhonics, /L2 12\/12$/, {appId: ENGLISH, seriesId: PHONICS}],
  ] as const;
  for (const [name, progress, lessons] of cards) {
    expect(card(name).textContent).toMatch(progress);
    fireEvent.click(card(name));
    expect(navigate).toHaveBeenLastCalledWith('LessonListPage', expect.objectContaining(lessons));
  }
  expect(screen.getByText(complete).parentElement!.textContent).toContain(englishPhonics);

  fireEvent.click(screen.getByText(chain.app.all));
  fireEvent.click(await screen.findByText(chain.app.art));
  expect(screen.queryByText(englishMajor)).toBeNull();
  card(artCourse);
});

test('a parent who can’t drag a card moves it by keys, and hears where it is', async () => {
  serve(answers);
  const {unmount} = render(<CourseTabList />, {wrapper: OverlayHost});
  await screen.findByText(englishMajor);
  const place = () => screen.getAllByRole('button').indexOf(card(englishMajor));
  const first = place();
  const press = (name: string, key: string) => {
    fireEvent.keyDown(card(name), {key, altKey: true});
    return screen.getByRole('status').textContent;
  };
  const said = [
    press(englishMajor, 'ArrowUp'),
    press(englishMajor, 'ArrowDown'),
    // A finished one keeps its place.
    press(englishPhonics, 'ArrowUp'),
  ];
  expect(said).toEqual(['1/5', '2/5', '2/5']);
  expect(place()).toBe(first + 1);
  unmount();
  render(<CourseTabList />, {wrapper: OverlayHost});
  await screen.findByText(englishMajor);
  expect(place()).toBe(first + 1);
});

test('a family that was offline tries again, and reads what it can do if its child has no courses', async () => {
  let isOffline = true;
  serve({
    ...answers,
    'GET /s/progress/courses': () => (isOffline ? offline : []),
    'GET /s/camps/my': {},
    'GET /s/my/products/app': [],
  });
  render(<CourseTabList />, {wrapper: OverlayHost});
  const retry = await screen.findByText(chain.common.netError);
  expect(screen.queryByText(chain.course.purchase)).toBeNull();
  isOffline = false;
  fireEvent.click(retry);
  fireEvent.click(await screen.findByText(chain.course.purchase));
  expect(navigate).toHaveBeenLastCalledWith('HomePage', expect.anything());
});

test('a guest is asked to sign in before it can see courses', async () => {
  render(<CoursePage />);
  await screen.findByText(chain.goLogin.title);
});
