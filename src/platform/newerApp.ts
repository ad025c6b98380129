import type {ReloadNewerApp} from './newerApp.types';

/** A phone has all files of its app. */
export const reloadNewerApp: ReloadNewerApp = async () => false;
