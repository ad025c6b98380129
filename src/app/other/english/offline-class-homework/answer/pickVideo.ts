import {compressionVideoForAndroid} from '@/app/components/compress-video/compressVideo';
import {showImagePicker, type PickedImage} from '@/app/components/image-picker/imagePicker';
import {Alert} from '@/app/components/kit/alert/Alert';
import {Loading} from '@/app/components/kit/loading/Loading';
import {Toast} from '@/app/components/kit/toast/Toast';
import {FILE_PREFIX} from '@/constants/app';
import {device} from '@/platform/device';
import {nativeModule} from '@/platform/native';
import {fileOfPicked, type AnswerFile} from './answerFile';

const SIZE = {bitsASecond: 2_048_000, longSide: 0, shortSide: 0};
const TYPE = 'video/mp4';

/** Android phones film large files, which a native function makes smaller. Older versions of the app lack it. */
const canCompress = () =>
  !device.isIos && !device.isBrowser && nativeModule('UtilsController')?.processVideo !== undefined;

async function compressed(video: PickedImage): Promise<AnswerFile> {
  const file = fileOfPicked(video, TYPE);
  if (!canCompress()) return file;
  const endWait = Loading.showInPage();
  Toast.show('视频压缩中...');
  const copy = await compressionVideoForAndroid(video.path, SIZE);
  endWait();
  return copy ? {...file, uri: FILE_PREFIX + copy, fileSize: undefined, copy} : file;
}

/** Lets the child film something or choose a video. */
export const pickVideo = (onPicked: (file: AnswerFile) => void) =>
  showImagePicker(
    async result => {
      if (result.didCancel) return;
      if (result.error === undefined) onPicked(await compressed(result));
      else Alert.show({title: '', content: result.error});
    },
    {mediaType: 'video', durationLimit: device.isIos || canCompress() ? 120 : 60},
  );
