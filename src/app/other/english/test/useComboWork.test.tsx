import {act, renderHook} from '@testing-library/react';
import {TestType} from '@/constants/tests';
import type {ComboWork} from './test-template/comboTemplate';
import {useComboWork} from './useComboWork';

const place = {testType: TestType.Normal, courseId: 2, lessonId: 2010, comboId: 7, isMistakeMode: false};
const open = (comboId = 7, isReview = false) =>
  renderHook(({id}) => useComboWork({...place, comboId: id}, isReview), {initialProps: {id: comboId}});

const right = {id: 1, correct: true, shuffleArray: []};
test.each<[string, ComboWork | undefined, boolean]>([
  ['nothing', {answers: {}}, false],
  ['an answer that was taken back', {answers: {1: undefined}}, false],
  ['one answer', {answers: {1: right}}, true],
  ['tiles that were not confirmed', {answers: {}, unconfirmed: {1: {correct: true, words: []}}}, true],
  ['a text', {answers: {7: {result: 'My cat'}}}, true],
  ['what has been saved', undefined, false],
])('whether the child is asked before it loses %s', (_, work, isAsked) => {
  const {result} = open();
  act(() => result.current.onWorkChange(work));
  expect(result.current.hasWork).toBe(isAsked);
});

test('what a class interrupts comes back once, in its own combo', () => {
  const interrupted = open();
  act(() => interrupted.result.current.onWorkChange({answers: {1: right}}));
  interrupted.result.current.keep();
  interrupted.unmount();

  expect(open(7, true).result.current.keptWork).toBeUndefined();
  const other = open(8);
  expect(other.result.current.keptWork).toBeUndefined();
  other.rerender({id: 7});
  expect([other.result.current.keptWork, other.result.current.hasWork]).toEqual([{answers: {1: right}}, true]);
  expect(open().result.current.keptWork).toBeUndefined();
});

test('what was given when the phone ended the app comes back, but not what the child threw away', () => {
  const isHidden = jest.spyOn(Document.prototype, 'visibilityState', 'get').mockReturnValue('hidden');
  const answerAndHide = () => {
    const {result, unmount} = open();
    act(() => result.current.onWorkChange({answers: {1: right}}));
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
    return unmount;
  };
  const quit = answerAndHide();
  quit();
  expect(open().result.current.keptWork).toBeUndefined();
  answerAndHide();
  expect(open().result.current.keptWork).toEqual({answers: {1: right}});
  isHidden.mockRestore();
});
