import {MPush} from './MPush';
import {UtilsController} from './UtilsController';
import {WeChat} from './WeChat';

/** The browser's stand-ins for the phone's native modules, by the name the phone knows them by. */
export const standIns: Record<string, object | undefined> = {MPush, UtilsController, WeChat};
