import {useEffect, useRef, useState} from 'react';
import {bytesOf, fileOfPicked, type AnswerFile} from '@/app/components/answer-files/answerFile';
import {smallerVideo} from '@/app/components/answer-files/smallerVideo';
import type {PickedImage} from '@/app/components/image-picker/imagePicker';
import {Alert} from '@/app/components/kit/alert/Alert';
import {useIsInFront, useWhenInFront} from '@/app/components/kit/hooks/useScreenFocus';
import {useOwnOverlay} from '@/app/components/kit/overlay/useOwnOverlay';
import {Toast} from '@/app/components/kit/toast/Toast';
import {classroomModel} from '@/models/classroom/classroomModel';
import {uploadFileModel} from '@/models/upload/uploadFileModel';
import {files} from '@/platform/files';
import {log} from '@/utils/log';
import {toUpload, type SoundFile} from '@/utils/recorder';
import {byteToMb} from '@/utils/values';
import type {UnsentAnswer} from '../unsentAnswers';
import type {useAnswerSheet} from './useAnswerSheet';

const MOST_MB = 150;

type Sheet = Pick<ReturnType<typeof useAnswerSheet>, 'keep' | 'save' | 'unsentOf' | 'allUnsent' | 'isSameSignIn'>;

/** Uploads what the child has made, and hands it in. Nothing that has been recorded or uploaded is lost on the way. */
export function useAnswering({keep, save, unsentOf, allUnsent, isSameSignIn}: Sheet) {
  const isInFront = useIsInFront();
  const whenInFront = useWhenInFront();
  const showOwn = useOwnOverlay();
  const tell = (text: string) => void (isInFront() && Toast.show(text));
  const offerAgain = (content: string, upload: () => void, giveUp?: () => void) =>
    whenInFront(() =>
      showOwn(() =>
        Alert.show({
          content,
          buttons: [
            {text: '重新上传', onPress: upload},
            {text: '取消', onPress: giveUp},
          ],
          onClose: giveUp,
        }),
      ),
    );

  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  /** What a class has cut off is offered again after it: the child may want to say it anew. */
  const mayHandIn = () => isOpen.current && isSameSignIn() && !classroomModel.state.isEnter;

  const [uploads, setUploads] = useState(0);
  const whileUploading = async <Outcome>(work: () => Promise<Outcome>) => {
    setUploads(count => count + 1);
    try {
      return await work();
    } finally {
      setUploads(count => count - 1);
    }
  };
  const upload = (folder: string, file: Pick<AnswerFile, 'uri' | 'type' | 'filename'>) =>
    whileUploading(() => uploadFileModel.uploadFile(folder, file)).catch(error => {
      log('no upload', error);
      return undefined;
    });

  /** Answers whether it has arrived. */
  const handIn = async (taskId: number, answer: UnsentAnswer) => {
    keep(taskId, answer);
    if (!mayHandIn()) return false;
    await save([taskId]);
    return unsentOf(taskId) === undefined;
  };

  const handInPhoto = async (taskId: number, photo: PickedImage) => {
    const result = await upload('homework-image', fileOfPicked(photo, 'image/jpeg'));
    if (result) await handIn(taskId, {result});
    else tell('上传失败');
  };

  const uploadVideo = async (taskId: number, video: AnswerFile) => {
    const forget = () => void (video.copy && files.remove(video.copy));
    if (byteToMb(await bytesOf(video)) > MOST_MB) {
      forget();
      return tell('文件大于150MB，请重新上传！');
    }
    const result = await upload('homework-video', video);
    if (!result && isOpen.current)
      return offerAgain('上传视频失败，是否重新上传？', () => uploadVideo(taskId, video), forget);
    forget();
    if (result) await handIn(taskId, {result});
  };
  /** Making it smaller takes a while, in which the page must not be left unasked either. */
  const handInVideo = (taskId: number, video: PickedImage) =>
    whileUploading(async () => uploadVideo(taskId, await smallerVideo(video)));

  /** A recording is on this device only until it is uploaded. */
  const uploadVoice = async (taskId: number): Promise<boolean> => {
    const {voice, result} = unsentOf(taskId) ?? {};
    if (result || !voice) return true;
    const address = await upload('homework-sound', toUpload(voice));
    // The child has thrown it away meanwhile, or recorded another one.
    if (unsentOf(taskId)?.voice !== voice) return false;
    if (address) keep(taskId, {voice, result: address});
    else offerAgain('上传录音失败，是否重新上传？', () => handInAgain(taskId));
    return Boolean(address);
  };
  const handInAgain = async (taskId: number) => {
    if (!(await uploadVoice(taskId))) return false;
    const answer = unsentOf(taskId);
    return answer === undefined || handIn(taskId, answer);
  };

  return {
    isUploading: uploads > 0,
    handInPhoto,
    handInVideo,
    handInVoice: async (taskId: number, voice: SoundFile) => {
      keep(taskId, {voice});
      return mayHandIn() && handInAgain(taskId);
    },
    handInAgain,
    /** With all that the child sees on its tasks, also what it didn't send before. */
    submit: async () => {
      for (const taskId of allUnsent()) if (!(await uploadVoice(taskId))) return;
      await save(allUnsent(), true);
    },
  };
}
