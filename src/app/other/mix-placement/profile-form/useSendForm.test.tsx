import {NavigationRouteContext} from '@react-navigation/native';
import {act, renderHook} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {APP_IDS} from '@/constants/subjects';
import {useSendForm, wayOf} from './useSendForm';

const mockReplace = jest.fn();
const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({replace: mockReplace, goBack: mockGoBack}),
}));

const {ENGLISH, PIANO, ELOQUENCE, READ_TRAINING_CAMP} = APP_IDS;

test.each([
  [ENGLISH, 3, 'survey'],
  [APP_IDS.MATH, 0, 'survey'],
  [PIANO, 0, 'lessons'],
  [APP_IDS.MATH_K12, 0, 'report'],
  [READ_TRAINING_CAMP, 0, 'survey'],
  [READ_TRAINING_CAMP, -1, 'report'],
] as const)('subject %d with the English level %d leads to the %s', (appId, level, way) => {
  expect(wayOf(appId, level)).toBe(way);
});

const PROFILE = 's/user';
const form = {localNickname: '小米', nickname: 'Mia', birthday: '2019-05-04', gender: 2, grade: 3};

test.each<[string, APP_IDS, string, string[], string | undefined]>([
  ['English', ENGLISH, 'UserInfoPage', [PROFILE, 'studentApps/0'], 'PlacementSurveyPage'],
  ['speech', ELOQUENCE, 'UserInfoPage', ['studentApps/6', 'surveys/eloquence'], 'PlacementResultPage'],
  ['the reading camp', READ_TRAINING_CAMP, 'UserInfoPage', ['studentApps/19', PROFILE], 'PlacementResultPage'],
  ['piano', PIANO, 'UserInfoPage', [PROFILE, 'studentApps/10'], 'LessonListPage'],
  ['piano, within its list of lessons', PIANO, 'LessonListPage', [PROFILE, 'studentApps/10'], undefined],
])('a child that begins with %s is known by its name, and goes on', async (_, appId, page, changes, next) => {
  jest.useFakeTimers();
  mockReplace.mockClear();
  signIn();
  const sent: string[] = [];
  const names: unknown[] = [];
  const note = ({url, body}: {url: string; body?: unknown}) => {
    sent.push(url.split('/').slice(-2).join('/'));
    names.push((body as typeof form).nickname);
    return {};
  };
  serve({
    'GET /s/user': {id: 1, userApps: {[appId]: {level: 3}}},
    'GET /progress/courses': [],
    'PUT /s/user': note,
    'POST /studentApps/*': note,
    'POST /surveys/eloquence': note,
  });
  const {result} = renderHook(() => useSendForm({way: wayOf(appId, 3), goal: {appId}}), {
    wrapper: ({children}) => (
      <NavigationRouteContext value={{key: 'form', name: page}}>{children}</NavigationRouteContext>
    ),
  });
  act(() => void result.current.send(form));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect([sent, names.includes('Mia'), mockReplace.mock.calls.map(([name]) => name)]).toEqual([
    changes,
    true,
    next ? [next] : [],
  ]);
});

test.each([
  ['closes once the child is there', {access_token: 'b', refresh_token: 'b', expires_in: 7200}, 1],
  ['stays open if the child can’t be added', offline, 0],
])('the form for a further child %s', async (_, answer, times) => {
  mockGoBack.mockClear();
  serve({'GET /sub/list': [{id: 1}], 'POST /sub/add': answer, 'GET /s/user': {id: 2}});
  const {result} = renderHook(() => useSendForm({way: 'child', goal: {appId: ENGLISH}}), {
    wrapper: ({children}) => (
      <NavigationRouteContext value={{key: 'form', name: 'UserInfoPage'}}>{children}</NavigationRouteContext>
    ),
  });
  await act(() => result.current.send(form));
  expect(mockGoBack).toHaveBeenCalledTimes(times);
});
