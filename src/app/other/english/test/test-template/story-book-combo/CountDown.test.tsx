import {NavigationContext} from '@react-navigation/native';
import {act, render, screen} from '@testing-library/react';
import {AppState} from 'react-native';
import {CountDown} from './CountDown';

test('the time to read runs only while the child can see the text', () => {
  jest.useFakeTimers();
  let isFocused = true;
  const onDurationChange = jest.fn();
  render(
    <NavigationContext value={{isFocused: () => isFocused} as never}>
      <CountDown countdown={30} onDurationChange={onDurationChange} />
    </NavigationContext>,
  );
  const wait = (seconds: number) => {
    for (let second = 0; second < seconds; second++) act(() => jest.advanceTimersByTime(1000));
  };
  wait(10);
  isFocused = false;
  wait(40);
  isFocused = true;
  const state = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  wait(40);
  state.mockRestore();
  wait(2);
  screen.getByText('18s');
  expect(onDurationChange).toHaveBeenLastCalledWith(12);
});
