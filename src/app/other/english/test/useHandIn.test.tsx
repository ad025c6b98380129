import {act, renderHook, screen, fireEvent, render} from '@testing-library/react';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {EVENT_EXIT_CLASSROOM} from '@/constants/events';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {classroomModel} from '@/models/classroom/classroomModel';
import * as transport from '@/models/core/transport';
import {testSummaryModel} from '@/models/test/testSummaryModel';
import {emitEvent} from '@/utils/events';
import {useHandIn} from './useHandIn';

const job = {
  test: {testType: TestType.Normal, courseId: 2, lessonId: 2010},
  place: {testType: TestType.Normal, courseId: 2, lessonId: 2010, comboId: 7, isMistakeMode: false},
  combo: {summary: {score: 80}, record: {testId: 7}, advice: {lessonIds: [], testLessonIds: []}, total: 1},
};

type Answer = (reply: {status: number; body?: unknown}) => Promise<void>;
let answers: Answer[];
const exchange = jest.spyOn(transport, 'exchange');
const saved = {status: 200, body: {}};
const standing = {status: 200, body: {lessonId: 2010, testSummary: {grammar: 80}}};
const broken = {status: 500, body: {}};

beforeEach(() => {
  answers = [];
  exchange.mockClear().mockImplementation(
    () =>
      new Promise(resolve => {
        answers.push(reply => act(async () => resolve({kind: 'reply', body: undefined, ...reply})));
      }),
  );
  testSummaryModel.setSummary(undefined);
  act(() => classroomModel.enter(false));
  render(<OverlayHost />);
});

const question = () => screen.queryByText(chain.test.saveFail);
const press = (name: string) => act(async () => void fireEvent.click(screen.getByText(name)));

test('a combo is saved once at a time, and the same again after a failure', async () => {
  const onSaved = jest.fn();
  const {result} = renderHook(() => useHandIn(onSaved));
  act(() => {
    result.current.handIn(job);
    result.current.handIn(job);
  });
  expect([answers.length, result.current.isSaving]).toEqual([1, true]);
  await answers[0]!(saved);
  // The result can't be told, so it doesn't count as saved.
  await answers[1]!(broken);
  expect([result.current.isSaving, onSaved.mock.calls.length]).toEqual([false, 0]);
  await press(chain.common.confirm);
  await answers[2]!(saved);
  await answers[3]!(standing);
  expect(onSaved).toHaveBeenCalledWith({summary: {grammar: 80}}, job.combo);
  const [first, , again] = exchange.mock.calls;
  expect(again![0].body).toEqual(first![0].body);
});

const beginClass = (page: {unmount: () => void}) =>
  act(() => {
    classroomModel.enter(true);
    page.unmount();
  });
const endClass = () =>
  act(() => {
    classroomModel.enter(false);
    emitEvent(EVENT_EXIT_CLASSROOM);
  });

test('a class hears nothing of a save that ends late, but its result is kept', async () => {
  const onSaved = jest.fn();
  const page = renderHook(() => useHandIn(onSaved));
  act(() => void page.result.current.handIn(job));
  beginClass(page);
  await answers[0]!(saved);
  await answers[1]!(standing);
  expect([onSaved.mock.calls.length, testSummaryModel.state.testSummary]).toEqual([0, {grammar: 80}]);
});

test.each(['before', 'after'])('what failed %s the class began is offered again once it is over', async moment => {
  const page = renderHook(() => useHandIn(jest.fn()));
  act(() => void page.result.current.handIn(job));
  if (moment === 'after') beginClass(page);
  await answers[0]!(broken);
  if (moment === 'before') beginClass(page);
  expect(question()).toBeNull();
  endClass();
  expect(question()).not.toBeNull();
  await press(chain.common.confirm);
  await answers[1]!(saved);
  await answers[2]!(standing);
  expect(testSummaryModel.state.testSummary).toEqual({grammar: 80});
});
