import {localPathOf} from '@/models/file/fileLists';
import {createStyle} from '../../../kit/style/createStyle';
import {theme} from '../../../kit/theme/theme';
import {QuestionPicture} from '../frame/QuestionPicture';
import type {QuestionTemplateProps} from '../questionTemplate';
import {RecognitionControlSection} from './RecognitionControlSection';
import {ScoredSentence} from './ScoredSentence';
import {SpeechFrame} from './SpeechFrame';
import {useSpokenAnswer} from './useSpokenAnswer';

/** A sentence to listen to and to read aloud. */
export function RecognitionTemplate({
  test,
  fileList,
  onSelectEvent,
  answerInfo,
  isReviewTest = false,
  isExamTest = false,
  isComplete = false,
  autoPlayDelay,
  setIsRecognizing,
  autoRecord,
  ...frame
}: QuestionTemplateProps) {
  const {results, reports} = useSpokenAnswer(answerInfo, answer => onSelectEvent(test.id, answer));
  const isHidden = isExamTest && !isReviewTest;
  const picture = localPathOf(fileList, test.logoUri);
  return (
    <SpeechFrame
      {...frame}
      kind="recognition"
      control={
        <RecognitionControlSection
          soundUri={localPathOf(fileList, test.soundUri)}
          recordName={String(test.id)}
          recognitionSentence={test.statement ?? ''}
          answerResult={answerInfo}
          isComplete={isReviewTest || isComplete}
          hideStar={isHidden}
          autoPlayDelay={autoPlayDelay}
          setIsRecognizing={setIsRecognizing}
          autoRecord={autoRecord}
          {...reports}
        />
      }>
      {picture ? <QuestionPicture big localImage={picture} /> : null}
      <ScoredSentence
        sentence={test.statement}
        recognitionResult={isHidden ? undefined : results}
        textColor={theme.text_color_strong}
        fontSize={22}
        style={[styles.sentence, picture ? styles.centred : undefined]}
      />
    </SpeechFrame>
  );
}

const styles = createStyle({
  sentence: {marginTop: 16, marginHorizontal: 20},
  centred: {justifyContent: 'center'},
});
