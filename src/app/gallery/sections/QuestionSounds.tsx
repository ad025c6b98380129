import {useState} from 'react';
import {Button} from '@/app/components/kit/button/Button';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {SoundButton} from '@/app/components/sounds/test-sounds/SoundButton';
import {
  audioTestSound,
  clickSound,
  completeFailSound,
  completeWinSound,
  correctSound,
  incorrectSound,
  pictureTestSound,
  recognitionCompleteSound,
  starSound,
  textTestSound,
} from '@/app/components/sounds/test-sounds/sounds';
import {Sample} from '../Sample';

const SOUNDS = {
  right: () => correctSound(),
  wrong: () => incorrectSound(),
  click: () => clickSound(),
  won: () => completeWinSound(),
  'not won': () => completeFailSound(),
  'speech heard': () => recognitionCompleteSound(),
  '3 stars': () => starSound(3),
  '5 stars': () => starSound(5),
  picture: () => pictureTestSound(),
  audio: () => audioTestSound(),
  text: () => textTestSound(),
};

export function QuestionSounds() {
  const [ends, setEnds] = useState<boolean[]>([]);
  return (
    <>
      <Sample title="SoundButton" style={styles.row}>
        <SoundButton soundUri="/sounds/text_test_en.mp3" onPlayEnd={isEnd => setEnds([...ends, isEnd])} />
        <SoundButton soundUri="/sounds/text_test.mp3" size={50} />
        <SoundButton soundUri="/sounds/result_win.mp3" size={26} />
        <SoundButton soundUri="/sounds/result_win.mp3" disabled />
        <Text>{ends.map(isEnd => (isEnd ? 'heard' : 'cut off')).join(', ')}</Text>
      </Sample>
      <Sample title="Sounds of the exercises" style={styles.row}>
        {Object.entries(SOUNDS).map(([name, play]) => (
          <Button key={name} title={name} kind="quiet" onPress={play} />
        ))}
      </Sample>
    </>
  );
}

const styles = createStyle({row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'}});
