import {act, renderHook} from '@testing-library/react';
import {Alert} from '@/app/components/kit/alert/Alert';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {useLeaveGuard} from '@/app/navigation/useLeaveGuard';
import {chain} from '@/localization/catalogue';
import {classroomModel} from '@/models/classroom/classroomModel';
import {useLeaveTest} from './useLeaveTest';

const mockGoBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockGoBack})}));
jest.mock('@/app/navigation/useLeaveGuard', () => ({useLeaveGuard: jest.fn()}));

const {testLostDesc1, testLostDesc2, quit} = chain.test;
const alert = jest.spyOn(Alert, 'show').mockImplementation();
const [keep, endTest] = [jest.fn(), jest.fn()];

function open(more: object) {
  jest.clearAllMocks();
  const facts = {isExamTest: false, hasWork: true, isSaving: false, keep, endTest, onAsk: () => undefined, ...more};
  return renderHook(() => useLeaveTest(facts), {wrapper: OverlayHost}).result.current;
}
const pressQuit = () => alert.mock.lastCall![0].buttons!.find(({text}) => text === quit)!.onPress!();

test.each([
  ['exercise with answers', {}, testLostDesc1],
  ['exam with answers', {isExamTest: true}, testLostDesc2],
  ['test without answers', {hasWork: false}, undefined],
])('a child can close an %s', (_, facts, question) => {
  const {onClosePage} = open(facts);
  onClosePage();
  expect(alert.mock.lastCall?.[0].content).toBe(question);
  if (question) {
    expect(endTest).not.toHaveBeenCalled();
    pressQuit();
  }
  onClosePage();
  expect(endTest).toHaveBeenCalledTimes(1);
});

test('a test stays open while its answers are saved', () => {
  open({isSaving: true, hasWork: false}).onClosePage();
  expect(endTest).not.toHaveBeenCalled();
});

test('a tapped message takes the place of a test only if the child gives up its answers', () => {
  open({});
  const [isGuarded, ask] = jest.mocked(useLeaveGuard).mock.lastCall!;
  const go = jest.fn();
  ask(go);
  expect([isGuarded, go.mock.calls.length]).toEqual([true, 0]);
  pressQuit();
  expect(go).toHaveBeenCalledTimes(1);
});

test('a class that begins closes a test at once, and keeps its answers', () => {
  open({});
  act(() => classroomModel.enter(true));
  expect([keep, mockGoBack, endTest, alert].map(({mock}) => mock.calls.length)).toEqual([1, 1, 0, 0]);
  act(() => classroomModel.enter(false));
});
