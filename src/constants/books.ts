import {nativeModule} from '@/platform/native';
import {settingsOf} from '@/platform/settings';
import file from '../../settings/speechModel.json';

const {speechModel} = settingsOf(file);

/** What the phone needs to follow a child who reads aloud. */
export const STREAM_MODEL_URL = speechModel.url;
/** Empty where the deployment names none. */
export const STREAM_MODEL_SHA256 = speechModel.sha256;
/** Among the app's own files. */
export const STREAM_MODEL_PATH = 'model_2.ptl';

/** Whether this build can follow a child who reads aloud. */
export const BOOK_RECOGNITION_SWITCH = Boolean(nativeModule('TorchController'));

/** Marks that are no part of a word. Hyphens and the apostrophe of don’t are. */
export const SYMBOL_REX = /[`~!@#$%^&*()_+=<>?:"{}|,./;'\\[\]·！￥…（）—《》？：“”【】、；‘，。•]/g;
