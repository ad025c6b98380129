import {act, renderHook} from '@testing-library/react';
import {fileOfVoice} from '@/app/components/answers/answer-files/answerFile';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import * as recorder from '@/app/components/sounds/speech/useVoiceRecorder';
import {AnswerType} from '@/constants/homework';
import {uploadFileModel} from '@/models/upload/uploadFileModel';
import {useHomeworkAnswer} from './useHomeworkAnswer';

test('whoever submits while it records anew hands in no older voice when that was too short', async () => {
  const button = {isRecording: true, isBusy: false, seconds: 0, onPress: async () => undefined};
  jest.spyOn(recorder, 'useVoiceRecorder').mockReturnValue({button, stop: async () => undefined});
  const upload = jest.spyOn(uploadFileModel, 'getAliYunSignature').mockRejectedValue(new Error());
  const {result} = renderHook(
    () => useHomeworkAnswer({courseId: 881, lessonId: 881002, answerType: AnswerType.Record}),
    {
      wrapper: OverlayHost,
    },
  );
  act(() => result.current.choose(fileOfVoice({file: 'older.mp3', path: 'older.mp3', seconds: 3})));
  await act(() => result.current.submit());
  expect(upload).not.toHaveBeenCalled();
});
