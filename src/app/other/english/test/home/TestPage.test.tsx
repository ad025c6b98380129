import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {TestComboType, TestQuestionType, TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {resetStore} from '@/models/core/Model';
import {emitEvent} from '@/utils/events';
import {EVENT_COMBO_SAVED} from '../comboHandIn';
import {TestPage} from './TestPage';

const mockNavigate = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({navigate: mockNavigate})}));

const [COURSE, LESSON] = [2, 2010];
const question = (id: number) => ({
  id,
  type: TestQuestionType.TextOptions,
  options: [{id: 1, name: 'a', correct: true}],
});
const grammar = {id: 7, type: TestComboType.FreeCombo, category: 'grammar', tests: [question(71), question(72)]};
const writing = {id: 8, type: TestComboType.WritingCombo, category: 'writing'};
/** The second question of grammar was answered wrongly. */
const answers = {testId: 7, subTests: [71, 72].map(testId => ({testId, correct: testId === 71}))};

/** Opens a test of which grammar is done. Returns a function that presses a word, and tells with what a combo opens. */
async function openTest(testType: TestType, isReviewTest = false, records: object[] = [answers]) {
  mockNavigate.mockClear();
  resetStore();
  signIn();
  serve({
    'GET /s/user': {id: 1},
    'GET /courses/lessons/*/tests': {name: '5', tests: [grammar, writing]},
    'GET /lessons/*/tests/last': records,
    'GET /s/progress/courses/2/lessons/*': {lessonId: LESSON, testSummary: {grammar: 50}},
  });
  const test = {courseId: COURSE, lessonId: LESSON, testType};
  render(<TestPage {...test} isReviewTest={isReviewTest} />, {wrapper: OverlayHost});
  await screen.findByText(chain.homework.grammar);
  return (word: string) => {
    fireEvent.click(screen.getByText(word));
    return mockNavigate.mock.lastCall?.[1];
  };
}

test.each([
  ['an exercise can be done again', TestType.Normal, false, true],
  ['an exam stays closed', TestType.Unit, false, false],
  ['an exam can be looked through after it', TestType.Unit, true, true],
])('a finished part of %s', async (_, testType, isReviewTest, isOpen) => {
  const press = await openTest(testType, isReviewTest);
  expect(press(chain.homework.grammar)?.comboId).toBe(isOpen ? grammar.id : undefined);
});

test('a child corrects nothing but its mistakes', async () => {
  const press = await openTest(TestType.Normal, false, [answers, {testId: 8, subTests: []}]);
  const {comboId, isMistakeMode, testInfo} = press(chain.test.correctMistake);
  expect([comboId, isMistakeMode, testInfo.tests]).toEqual([7, true, [{...grammar, tests: [question(72)]}]]);
});

test('a child that opens a text again which it has just handed in doesn’t write over it', async () => {
  const press = await openTest(TestType.Normal);
  const record = {testId: 8, subTests: [{testId: 8, result: 'My cat is red.'}]};
  const test = {courseId: COURSE, lessonId: LESSON, testType: TestType.Normal};
  act(() => emitEvent(EVENT_COMBO_SAVED, {test: {...test, lessonId: 1}, record: {testId: 8, subTests: []}}));
  act(() => emitEvent(EVENT_COMBO_SAVED, {test, record}));
  act(() => emitEvent(EVENT_COMBO_SAVED, {test: {...test, courseId: 1}, record: {testId: 8, subTests: []}}));
  expect(press(chain.homework.writing).testRecords).toEqual([answers, record]);
});
