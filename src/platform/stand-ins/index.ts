import {CocosController} from './CocosController';
import {DlnaController} from './DlnaController';
import {InstallApk} from './InstallApk';
import {MPush} from './MPush';
import {RtcAudioEngineController} from './RtcAudioEngineController';
import {RtcController} from './RtcController';
import {HuaWeiAuth, VivoAuth} from './storeAccounts';
import {UtilsController} from './UtilsController';
import {WeChat} from './WeChat';

/** The browser's stand-ins for the phone's native modules, by the name the phone knows them by. */
export const standIns: Record<string, object | undefined> = {
  CocosController,
  DlnaController,
  HuaWeiAuth,
  InstallApk,
  MPush,
  RtcAudioEngineController,
  RtcController,
  UtilsController,
  VivoAuth,
  WeChat,
};
