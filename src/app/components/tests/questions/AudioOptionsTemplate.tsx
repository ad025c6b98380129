import {localPathOf} from '@/models/file/fileLists';
import {createStyle} from '../../kit/style/createStyle';
import {AudioOptionSection} from './AudioOptionSection';
import {InstructionTitle} from './frame/InstructionTitle';
import {QuestionBody} from './frame/QuestionBody';
import {QuestionPicture} from './frame/QuestionPicture';
import {QuestionSlideFrame} from './frame/QuestionSlideFrame';
import {SentenceSoundRow} from './frame/SentenceSoundRow';
import {useOptionQuestion} from './options/useOptions';
import type {QuestionTemplateProps} from './questionTemplate';
import {useRoomAbove} from './theme';

/** One of several sounds is right. */
export function AudioOptionsTemplate(props: QuestionTemplateProps) {
  const {test, instruction, instructionEn, fileList, answerInfo, isReviewTest, isExamTest, isComplete} = props;
  const question = useOptionQuestion(props);
  const picture = localPathOf(fileList, test.logoUri);
  const soundUri = localPathOf(fileList, test.soundUri);
  const room = useRoomAbove(picture ? 80 : 160);
  const hasRow = Boolean(test.statement || soundUri);
  return (
    <QuestionSlideFrame pageDirection={props.pageDirection}>
      <InstructionTitle kind="option" instruction={instruction} instructionEn={instructionEn} />
      <QuestionBody style={styles.body}>
        {hasRow && (
          <SentenceSoundRow
            big={!picture}
            sentence={test.statement}
            soundUri={soundUri}
            autoPlay={!isReviewTest && !answerInfo}
            autoPlayDelay={props.autoPlayDelay}
          />
        )}
        {picture && (
          <QuestionPicture localImage={picture} big={!hasRow} bigStyle={styles.picture} style={!hasRow && styles.top} />
        )}
        <AudioOptionSection {...question} {...{answerInfo, isReviewTest, isExamTest, isComplete}} style={room} />
      </QuestionBody>
    </QuestionSlideFrame>
  );
}

const styles = createStyle({
  body: {paddingTop: 8},
  picture: {width: 300, height: 300},
  top: {marginTop: 0},
});
