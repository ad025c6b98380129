import {registerRootComponent} from 'expo';
import {AppRegistry, AppState} from 'react-native';

jest.mock('expo', () => ({registerRootComponent: jest.fn()}));
jest.mock('./App', () => ({App: () => null}));
const {start} = jest.requireActual<{start: () => void}>('./start.tsx');

test('a phone can start the app by itself or inside another app, and notices that the family has travelled', () => {
  let comeBack = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    comeBack = () => listener('active');
    return {remove: () => undefined};
  });
  start();
  expect(registerRootComponent).toHaveBeenCalledTimes(1);
  expect(AppRegistry.getAppKeys()).toEqual(['app-shell']);

  /** The engine takes over the phone's time zone only when it computes a date that it doesn't know yet. */
  const known = new Set<number>();
  jest.spyOn(Date.prototype, 'getHours').mockImplementation(function (this: Date) {
    known.add(this.getTime());
    return 0;
  });
  comeBack();
  comeBack();
  expect(known.size).toBe(2);
});
