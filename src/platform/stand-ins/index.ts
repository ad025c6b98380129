import {UtilsController} from './UtilsController';

/** The browser's stand-ins for the phone's native modules, by the name the phone knows them by. */
export const standIns: Record<string, object | undefined> = {UtilsController};
