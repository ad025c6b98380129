import {standIns} from './stand-ins';

/** What stands in for a module of the phone's native side, or nothing. Ask each time it is needed. */
export const nativeModule = <T extends object>(name: string): Partial<T> | undefined =>
  standIns[name] as Partial<T> | undefined;
