import {renderHook} from '@testing-library/react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import type {UseListMoves} from './listMoves.types';

const {useListMoves} = jest.requireActual<{useListMoves: UseListMoves}>('./listMoves.ts');

const at = (x: number) => ({nativeEvent: {contentOffset: {x, y: 0}}}) as NativeSyntheticEvent<NativeScrollEvent>;

test('a list that runs out after the phone took a finger from it counts as resting', () => {
  jest.useFakeTimers();
  const onRest = jest.fn();
  const {current: list} = renderHook(() => useListMoves({current: null}, {onRest})).result;
  const touch = {} as never;
  list.onTouchStart?.(touch);
  // Phones take the finger before they tell of the drag.
  list.onTouchCancel?.(touch);
  list.onScrollBeginDrag?.(at(0));
  jest.runAllTimers();
  expect(onRest).not.toHaveBeenCalled();
  list.onScrollEndDrag?.(at(40));
  list.onMomentumScrollBegin?.(at(40));
  list.onTouchStart?.(touch);
  list.onTouchCancel?.(touch);
  list.onMomentumScrollEnd?.(at(90));
  jest.runAllTimers();
  expect(onRest.mock.calls).toEqual([[{x: 90, y: 0}]]);
});
