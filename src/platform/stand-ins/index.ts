import type {NativeModule, NativeModules} from '../native.types';

const files = require.context('.', false, /^\.\/(?!index\.)\w+\.ts$/);

/**
 * The browser's stand-ins for the phone's native modules: whatever the files of this folder export, by the name that
 * the phone knows the module by.
 */
export const standIns: {[Name in keyof NativeModules]?: NativeModule<Name>} = Object.assign(
  {},
  ...files.keys().map(file => files(file)),
);
