import {act, renderHook} from '@testing-library/react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {useShowBookButton} from './useShowBookButton';

test.each([
  ['a small step down keeps it', [4], true],
  ['a larger one hides it', [4, 10], false],
  ['any way up brings it back', [4, 10, 9], true],
])('the button of a page that scrolls: %s', (_, places, isShown) => {
  const {result} = renderHook(() => useShowBookButton(false));
  for (const y of places)
    act(() =>
      result.current.scrollProps.onScroll({
        nativeEvent: {contentOffset: {x: 0, y}},
      } as NativeSyntheticEvent<NativeScrollEvent>),
    );
  expect(result.current.showBookButton).toBe(isShown);
});
