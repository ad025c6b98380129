import {nativeModule} from '@/platform/native';
import {deviceMs} from '@/utils/clock';
import {log} from '@/utils/log';

const BITS_A_SECOND = 614_400;
const LONG_SIDE = 1280;
const SHORT_SIDE = 720;

/** Makes a smaller copy of a video, whose path it answers: an empty one when there is no copy. */
export async function compressionVideoForAndroid(path: string) {
  try {
    const folder = await nativeModule('CocosController')?.getWriteAblePath?.();
    const target = `${folder}/test${deviceMs()}.mp4`;
    const compress = nativeModule('UtilsController')?.processVideo;
    return (await compress?.(path, target, BITS_A_SECOND, LONG_SIDE, SHORT_SIDE)) ? target : '';
  } catch (error) {
    log('video not compressed=', error);
    return '';
  }
}
