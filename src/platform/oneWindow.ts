import type {InOneWindow} from './oneWindow.types';

/** A phone has one window. */
export const inOneWindow: InOneWindow = (_, work) => work();
