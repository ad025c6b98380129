import {localPathOf} from '@/models/file/fileLists';
import {createStyle} from '../../kit/style/createStyle';
import {InstructionTitle} from './frame/InstructionTitle';
import {QuestionBody} from './frame/QuestionBody';
import {QuestionPicture} from './frame/QuestionPicture';
import {QuestionSlideFrame} from './frame/QuestionSlideFrame';
import {SentenceSoundRow} from './frame/SentenceSoundRow';
import {useOptionQuestion} from './options/useOptions';
import type {QuestionTemplateProps} from './questionTemplate';
import {useRoomAbove} from './theme';
import {TextOptionSection} from './TextOptionSection';

/** One of several words or sentences is right. */
export function TextOptionsTemplate(props: QuestionTemplateProps) {
  const {test, instruction, instructionEn, fileList, answerInfo, isReviewTest, isExamTest, isComplete} = props;
  const question = useOptionQuestion(props);
  const picture = localPathOf(fileList, test.logoUri);
  const soundUri = localPathOf(fileList, test.soundUri);
  const room = useRoomAbove(picture ? 16 : 80);
  const hasRow = Boolean(test.statement || soundUri);
  const head = (
    <>
      {hasRow && (
        <SentenceSoundRow
          big={!picture}
          sentence={test.statement}
          soundUri={soundUri}
          autoPlay={!isReviewTest && !answerInfo}
          autoPlayDelay={props.autoPlayDelay}
          style={styles.row}
        />
      )}
      {picture && <QuestionPicture localImage={picture} big={!hasRow} />}
    </>
  );
  return (
    <QuestionSlideFrame pageDirection={props.pageDirection}>
      <InstructionTitle kind="option" instruction={instruction} instructionEn={instructionEn} />
      <QuestionBody head={head} style={room}>
        <TextOptionSection
          {...question}
          {...{answerInfo, isReviewTest, isExamTest, isComplete}}
          enableOptionSound={test.enableOptionSound}
        />
      </QuestionBody>
    </QuestionSlideFrame>
  );
}

const styles = createStyle({
  row: {marginTop: 8},
});
