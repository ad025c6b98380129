import {CocosController} from './CocosController';
import {MPush} from './MPush';
import {RtcAudioEngineController} from './RtcAudioEngineController';
import {UtilsController} from './UtilsController';
import {WeChat} from './WeChat';

/** The browser's stand-ins for the phone's native modules, by the name the phone knows them by. */
export const standIns: Record<string, object | undefined> = {
  CocosController,
  MPush,
  RtcAudioEngineController,
  UtilsController,
  WeChat,
};
