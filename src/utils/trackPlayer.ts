import {STORAGE_BACKGROUND_PLAY} from '@/constants/storageKeys';
import {nativeModule} from '@/platform/native';
import {storage} from './storage';

/** Whether this build can play books while the app is in the background. */
export const hasTrackPlayer = nativeModule('TrackPlayerModule') !== undefined;

/** Whether books go on in the background: the parent's choice, else wherever it is possible. */
export const initTrackPlayerValue = () => storage.load(STORAGE_BACKGROUND_PLAY) ?? hasTrackPlayer;

export const setTrackPlayerValue = (isOn: boolean) => storage.save(STORAGE_BACKGROUND_PLAY, isOn, null);
