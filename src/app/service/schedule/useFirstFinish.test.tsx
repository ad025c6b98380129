import {NavigationContext, type NavigationProp} from '@react-navigation/native';
import {act, renderHook} from '@testing-library/react';
import type {PropsWithChildren} from 'react';
import {TestResultSheet} from '@/app/components/tests/TestResultSheet';
import {EVENT_TEST_FIRST_FINISH} from '@/constants/events';
import {TestType} from '@/constants/tests';
import {emitEvent} from '@/utils/events';
import {useFirstFinish} from './useFirstFinish';

const show = jest.spyOn(TestResultSheet, 'show').mockImplementation();

/** A page that other pages cover and leave again. */
const listeners = new Map<string, () => void>();
const page = {
  isFocused: () => true,
  addListener: (name: string, listener: () => void) => {
    listeners.set(name, listener);
    return () => listeners.delete(name);
  },
} as unknown as NavigationProp<Record<string, undefined>>;
const wrapper = ({children}: PropsWithChildren) => <NavigationContext value={page}>{children}</NavigationContext>;

const finish = (pageType: string, lessonId: number) =>
  emitEvent(EVENT_TEST_FIRST_FINISH, {pageType, lessonId, courseId: 1, testType: TestType.Preview});
const dispatch = (name: 'focus' | 'blur') => act(() => listeners.get(name)!());

test('a tab shows the result of the last test that it opened, once and only when the parent stays on the page', () => {
  jest.useFakeTimers();
  renderHook(() => useFirstFinish('booked'), {wrapper});
  dispatch('blur');
  finish('booked', 5);
  finish('booked', 6);
  finish('finished', 7);
  dispatch('focus');
  jest.advanceTimersByTime(100);
  // A tapped notice opens another page.
  dispatch('blur');
  jest.advanceTimersByTime(1000);
  expect(show).not.toHaveBeenCalled();
  dispatch('focus');
  jest.advanceTimersByTime(200);
  dispatch('focus');
  jest.advanceTimersByTime(1000);
  expect(show.mock.calls).toEqual([[{courseId: 1, lessonId: 6, testType: TestType.Preview}]]);
  jest.useRealTimers();
});
