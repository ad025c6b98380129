import {act, render, renderHook, screen} from '@testing-library/react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {FloatingButton} from './FloatingButton';
import {useShowBookButton} from './useShowBookButton';

const at = (y: number) => ({nativeEvent: {contentOffset: {x: 0, y}}}) as NativeSyntheticEvent<NativeScrollEvent>;

test.each([
  ['a small step down keeps it', [4], true],
  ['a larger one hides it', [4, 10], false],
  ['any way up brings it back', [4, 10, 9], true],
])('the button of a page that scrolls: %s', (_, places, isShown) => {
  const {result} = renderHook(() => useShowBookButton(false));
  for (const y of places) act(() => result.current.scrollProps.onScroll(at(y)));
  expect(result.current.showBookButton).toBe(isShown);
});

test('the button comes back after a screen reader has scrolled the page, where no finger is lifted', () => {
  jest.useFakeTimers();
  const {result} = renderHook(() => useShowBookButton(false));
  act(() => result.current.scrollProps.onScroll(at(10)));
  expect(result.current.showBookButton).toBe(false);
  act(() => jest.runAllTimers());
  expect(result.current.showBookButton).toBe(true);
});

test('keys reach the button also while it is hidden', () => {
  render(<FloatingButton visible={false} title="预约上课" source={0} onPress={() => undefined} />);
  const button = screen.getByRole('button');
  act(() => button.focus());
  expect(document.activeElement).toBe(button);
});
