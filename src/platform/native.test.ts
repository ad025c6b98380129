import {NativeModules, Platform} from 'react-native';
import type * as Native from './native';

const {nativeModule, onNativeEvent} = jest.requireActual<typeof Native>('./native.ts');

test('an iPhone whose build lacks a module starts all the same, and shows no button that needs it', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  Object.assign(NativeModules, {DlnaController: null});
  onNativeEvent('DlnaController', 'devices', () => undefined)();
  expect(nativeModule('DlnaController')).toBeUndefined();
});
