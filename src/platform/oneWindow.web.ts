import type {InOneWindow} from './oneWindow.types';

/** Old browsers have no locks, nor have pages that came by plain HTTP. */
export const inOneWindow: InOneWindow = async (name, work) =>
  'locks' in navigator ? navigator.locks.request(`app:${name}`, work) : work();
