import {NavigationRouteContext} from '@react-navigation/native';
import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {navigate} from '@/app/navigation/navigate';
import {COUNTRY_CN, setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {LessonListPage} from './LessonListPage';

jest.mock('@/app/navigation/navigate');
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

/** The service's ids of the subjects and their series. */
const [ART, MATH, READING] = [2, 3, 18];
const [DRAWING, PUZZLES, THINKING, CHINESE] = [17, 39, 24, 56];
/** The service's ids of the summer course, of a course of Chinese reading, and of the one that it has replaced. */
const [SUMMER, NOW, FORMER] = [900, 431, 286];
const TRIAL = 173;
/** What a page needs so that a summer lesson can be booked there. */
const summerPage = {isSummerActivity: true, withoutAppointmentLimit: true};

test.each([
  ['a summer lesson of art', ART, DRAWING, 1, 171, SUMMER, {skipPeriod: false}, {}],
  ['a summer lesson of older art', ART, DRAWING, 0, 172, SUMMER, {isPeriodCourse: true}, summerPage],
  ['a summer lesson of puzzles', MATH, PUZZLES, 1, 201, SUMMER, {skipPeriod: false}, {}],
  ['a summer lesson of older thinking', MATH, THINKING, 0, 202, SUMMER, {isPeriodCourse: true}, summerPage],
  ['a trial lesson of art', ART, DRAWING, 1, TRIAL, TRIAL, {skipPeriod: true}, {}],
  ['a lesson of the former course of reading', READING, CHINESE, 0, NOW, FORMER, {}, {}],
])('%s that the child is offered is booked in its own course', async (...row) => {
  const [, appId, seriesId, version, courseId, offered, booking, page] = row;
  const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockClear().mockResolvedValue();
  setCountryByKey(COUNTRY_CN);
  signIn();
  const own = {id: courseId, name: 'Own', seriesId, level: 1, published: true, enabled: true, active: true};
  const offer = {courseId: SUMMER, lessonIds: [10 * SUMMER]};
  const running = {productId: 5, beginTime: '2020-01-01', endTime: '2999-01-01'};
  const summer = [{...running, course: {171: offer, 172: offer, 201: offer, 202: offer}}];
  const ids = [10 * offered];
  const advised = offered === TRIAL ? {trialLessons: ids} : {weekLessons: [ids], thisMonthLessons: ids};
  serve({
    'GET /s/user': {id: 7, userApps: {[appId]: {level: 1, version}}},
    'GET /s/progress/courses': [own],
    'GET /s/progress/courses/*': [{lessonId: 1, status: 'done'}],
    'GET /courses': [own],
    // Each course has one lesson, whose id is ten times that of the course.
    'GET /courses/*': ({url}) => {
      const id = Number(url.split('/').at(-1));
      const lesson = {id: 10 * id, name: `Lesson ${id}`, description: `Lesson ${id}`, published: true};
      return {...own, id, chapters: [{id: 1, name: 'Unit', lessons: [lesson]}]};
    },
    'GET /available/lessons': ({query}) => (Number(query?.courseId) === offered ? advised : {}),
    'GET /july-course/data.json': {thinkingList: summer, artList: summer},
    'GET /activity-course/data.json': {},
    'GET /products/left': {total: 1, totalLeft: 1},
    'GET /schedules/seats': [],
    'GET /s/graphql': {data: {incomingAppointments: []}},
  });
  render(
    <NavigationRouteContext value={{key: 'list', name: 'LessonListPage'}}>
      <LessonListPage appId={appId} seriesId={seriesId} />
    </NavigationRouteContext>,
    {wrapper: OverlayHost},
  );
  await screen.findAllByText(`Lesson ${offered}`);
  fireEvent.click(screen.getAllByText(chain.lessonStatus.book)[0]);
  const place = {courseId: offered, lessonId: 10 * offered, appId};
  expect(sheet.mock.calls).toEqual([[expect.objectContaining({...place, ...booking})]]);
  fireEvent.click(screen.getAllByText(`Lesson ${offered}`)[0]);
  expect(navigate).toHaveBeenLastCalledWith('LessonDetailPage', expect.objectContaining({...place, ...page}));
});
