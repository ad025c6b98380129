import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {Toast} from '@/app/components/kit/toast/Toast';
import {navigate} from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {courseListModel} from '@/models/course/courseListModel';
import {userCourseListModel} from '@/models/course/userCourseListModel';
import {LevelListPage} from './LevelListPage';

const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockGoBack})}));
jest.mock('@/app/navigation/navigate');
const toast = jest.spyOn(Toast, 'show').mockImplementation();

/** The service's ids of the subjects and their series. */
const [ENGLISH, MATH, SPEECH, SCHOOL_MATH] = [0, 3, 6, 16];
const [GENERAL, ADVANCED, PUZZLES, SPEAKING, MATH_AT_SCHOOL] = [1, 54, 39, 33, 38];
const STARTER = -1;

test.each([
  ['English', ENGLISH, GENERAL, {}, ['Starter', 'Level 1', 'Level 2'], true],
  ['English for a single child', ENGLISH, GENERAL, {isOneOnOne: true}, ['Level 1', 'Level 2'], true],
  ['advanced English', ENGLISH, ADVANCED, {}, ['Level -1', 'Level 1', 'Level 2', 'Level 3'], false],
  ['puzzles', MATH, PUZZLES, {}, ['Starter', 'Level 1', 'Level 2'], false],
  ['speech', SPEECH, SPEAKING, {}, ['Starter', 'Level 1', 'Level 2'], true],
  ['school math', SCHOOL_MATH, MATH_AT_SCHOOL, {}, ['1A', '2A', '3A'], false],
])('a parent chooses another level of %s', async (_, appId, seriesId, params, names, opensList) => {
  jest.clearAllMocks();
  const levels = [STARTER, 1, 2, 3].map(level => ({
    ...{id: 100 + level, seriesId, level, abbreviation: `${level}A`, published: level < 3},
  }));
  serve({'GET /s/progress/courses': [], 'GET /courses': levels});
  await courseListModel.getCourseList(appId, false);
  const onLevelChange = jest.fn();
  render(<LevelListPage appId={appId} seriesId={seriesId} onLevelChange={onLevelChange} {...params} />);
  const choices = await screen.findAllByText(/^(Starter|Level .*|\dA)$/);
  expect(choices.map(({textContent}) => textContent)).toEqual(names);

  fireEvent.click(screen.getByText(/^(Level 2|2A)$/));
  expect(onLevelChange.mock.calls).toEqual([[102]]);
  expect([mockGoBack.mock.calls.length, jest.mocked(navigate).mock.calls.length]).toEqual(opensList ? [0, 1] : [1, 0]);
  const unpublished = screen.queryByText(/^(Level 3|3A)$/);
  if (!unpublished) return;
  fireEvent.click(unpublished);
  expect([toast.mock.calls.length, onLevelChange.mock.calls.length]).toEqual([1, 1]);
});

test('a parent sees which levels the child has learned, and which one it learns', async () => {
  serve({
    'GET /s/progress/courses': [
      {id: 101, finishedLessons: 12, totalLessons: 12},
      {id: 102, active: true, finishedLessons: 1, totalLessons: 12},
    ],
    'GET /courses': [1, 2, 3].map(level => ({id: 100 + level, seriesId: GENERAL, level, published: true})),
  });
  await Promise.all([courseListModel.getCourseList(ENGLISH, false), userCourseListModel.getCourseList(false)]);
  render(<LevelListPage appId={ENGLISH} seriesId={GENERAL} onLevelChange={() => undefined} />);
  const {statusLearned, statusLearning} = chain.level;
  const cards = await screen.findAllByText(/^Level/);
  expect(cards.map(card => card.closest('button')!.textContent)).toEqual([
    `Level 1${statusLearned}`,
    `Level 2${statusLearning}`,
    'Level 3',
  ]);
});
