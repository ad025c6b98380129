import {createStyle} from '@/app/components/kit/style/createStyle';
import {BlankSentence} from '@/app/components/tests/questions/frame/BlankSentence';
import {InstructionTitle} from '@/app/components/tests/questions/frame/InstructionTitle';
import {QuestionPicture} from '@/app/components/tests/questions/frame/QuestionPicture';
import {SentenceSoundRow} from '@/app/components/tests/questions/frame/SentenceSoundRow';
import {RESOURCE_URL} from '@/constants/config';
import {TestInstruction} from '@/constants/tests';
import {Sample} from '../Sample';

const kinds = Object.keys(TestInstruction) as (keyof typeof TestInstruction)[];
const sound = `${RESOURCE_URL}/sounds/a-duck.mp3`;

export const QuestionParts = () => (
  <>
    <Sample title="InstructionTitle" style={styles.wide}>
      {kinds.map((kind, index) => (
        <InstructionTitle
          key={kind}
          kind={kind}
          instruction={index % 2 ? TestInstruction[kind].cn : ''}
          instructionEn={TestInstruction[kind].en}
        />
      ))}
      <InstructionTitle kind="option" />
    </Sample>
    <Sample title="SentenceSoundRow, BlankSentence" style={styles.wide}>
      <SentenceSoundRow sentence="The cat ___ milk every morning." soundUri={sound} />
      <SentenceSoundRow big sentence="What does Pip the duck do when it starts to rain?" soundUri={sound} />
      <SentenceSoundRow big soundUri={sound} />
      <SentenceSoundRow soundUri={sound} onlySoundSize={60} />
      <BlankSentence sentence="A gap after another ___ ___ and one at the end ________" />
    </Sample>
    <Sample title="QuestionPicture">
      <QuestionPicture localImage={`${RESOURCE_URL}/things/duck.svg`} />
      <QuestionPicture big image="/things/cat.svg" />
    </Sample>
  </>
);

const styles = createStyle({wide: {paddingHorizontal: 0}});
