import {useState} from 'react';
import {showImagePicker} from '@/app/components/answers/imagePicker';
import {Button} from '@/app/components/kit/button/Button';
import {Text} from '@/app/components/kit/text/Text';
import {
  checkAudioPermission,
  checkCalendarPermission,
  checkCameraPermission,
  checkPhotoLibraryPermission,
} from '@/app/components/permissions/permissions';
import {pianoAppointNotVipTips} from '@/app/components/tips/tips';
import {getLocalPatch, soundPlayer} from '@/utils/audioPlayer';
import {Sample} from '../Sample';

/** What the app asks of the phone: permissions, pictures and sounds. */
export function Phone() {
  const [outcome, setOutcome] = useState('–');
  const showOutcome = (name: string) => (answer?: unknown) =>
    setOutcome(`${name}: ${JSON.stringify(answer) ?? 'granted'}`);
  const play = async (name: string) => soundPlayer.play(await getLocalPatch(name), undefined, showOutcome(name));
  return (
    <>
      <Sample title="Permissions">
        <Button title="Camera" onPress={() => checkCameraPermission(showOutcome('camera'), false)} />
        <Button title="Photos" onPress={() => checkPhotoLibraryPermission(showOutcome('photos'))} />
        <Button title="Microphone" onPress={() => checkAudioPermission(showOutcome('microphone'))} />
        <Button title="Calendar" onPress={() => checkCalendarPermission(showOutcome('calendar'))} />
      </Sample>
      <Sample title="Pictures and tips">
        <Button title="A photo" onPress={() => showImagePicker(showOutcome('photo'))} />
        <Button title="Piano trial" onPress={pianoAppointNotVipTips} />
      </Sample>
      <Sample title="Sounds">
        <Button title="Right" onPress={() => play('sounds/success.mp3')} />
        <Button title="Wrong" onPress={() => play('sounds/error.mp3')} />
        <Button title="Missing" onPress={() => play('sounds/missing.mp3')} />
      </Sample>
      <Text>{outcome}</Text>
    </>
  );
}
