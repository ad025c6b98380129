import {renderHook} from '@testing-library/react';
import {serve} from '@test/serve';
import {APP_IDS} from '@/constants/subjects';
import {TestType} from '@/constants/tests';
import {testSummaryModel} from '@/models/test/testSummaryModel';
import {userModel} from '@/models/user/userModel';
import {useTestEnd} from './useTestEnd';

const mockGoBack = jest.fn();
const mockReplaceBelow = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({goBack: mockGoBack, replaceBelow: mockReplaceBelow}),
}));

const [COURSE, LESSON] = [2, 2004];
const {Unit, Upgrade, Grade, Normal} = TestType;

test.each([
  ['of a unit', Unit, 90, 100, ['UnitTestResultPage', {courseId: COURSE, lessonId: LESSON}]],
  // The service has already raised the level. The result says what the child has reached by its former one.
  ['of a level', Upgrade, 90, 100, ['UpgradeTestResultPage', {courseId: COURSE, lastUserLevel: 2, justFinished: true}]],
  ['of a series', Grade, 90, 100, ['GradeTestResultPage', {courseId: COURSE}]],
  ['of a unit that isn’t over', Unit, 60, 80, undefined],
  ['of a unit whose result it has seen', Unit, 100, 100, undefined],
  ['after a class', Normal, 90, 100, undefined],
])(
  'a child that leaves the test %s sees its result if there is a new one',
  async (_, testType, before, now, result) => {
    let level = 2;
    const exchange = serve({'GET /s/user': () => ({id: 1, level}), 'GET /courses': [], 'GET /progress/courses': []});
    await userModel.getUserInfo();
    testSummaryModel.setSummary({progress: before});
    const test = {testType, courseId: COURSE, lessonId: LESSON, appId: APP_IDS.ENGLISH};
    const {result: end} = renderHook(() => useTestEnd(test));
    level = 3;
    await userModel.getUserInfo();
    testSummaryModel.setSummary({progress: now});
    mockGoBack.mockClear();
    mockReplaceBelow.mockClear();
    exchange.mockClear();

    end.current({progress: now});
    const opened = mockReplaceBelow.mock.calls;
    expect(opened).toEqual(result ? [[result[0], expect.objectContaining(result[1] as object)]] : []);
    expect(mockGoBack).toHaveBeenCalledTimes(result ? 0 : 1);
    // A new level opens a new course.
    const read = exchange.mock.calls.map(([{url}]) => new URL(url).pathname);
    expect(read).toEqual(testType === Upgrade ? ['/s/user', '/s/progress/courses', '/courses'] : []);
  },
);
