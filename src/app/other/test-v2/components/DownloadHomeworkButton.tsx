import type {StyleProp, ViewStyle} from 'react-native';
import {Button} from '@/app/components/kit/button/Button';
import {useSingleRun} from '@/app/components/kit/hooks/useSingleRun';
import {Toast} from '@/app/components/kit/toast/Toast';
import {checkPhotoLibraryPermission} from '@/app/components/permissions/permissions';
import {album} from '@/platform/album';
import {log} from '@/utils/log';

type Props = {
  /** Where the picture lies on this device. */
  uri: string;
  style?: StyleProp<ViewStyle>;
};

/** Saves the worksheet, a picture to write on, among the phone's photos. */
export function DownloadHomeworkButton({uri, style}: Props) {
  const {run: save} = useSingleRun(async () => {
    try {
      await album.savePicture(uri);
      Toast.show('已保存到本地相册');
    } catch (error) {
      log('homework not saved to the album', error);
    }
  });
  return (
    <Button isRound kind="outlined" title="下载作业" style={style} onPress={() => checkPhotoLibraryPermission(save)} />
  );
}
