import {View} from 'react-native';
import {localPathOf} from '@/models/file/fileLists';
import {createStyle} from '../../../kit/style/createStyle';
import {QuestionPicture} from '../frame/QuestionPicture';
import type {QuestionTemplateProps} from '../questionTemplate';
import {DialogueAnswer} from './DialogueAnswer';
import {DialogueQuestion} from './DialogueQuestion';
import {RecognitionControlSection} from './RecognitionControlSection';
import {SpeechFrame} from './SpeechFrame';
import {useSpokenAnswer} from './useSpokenAnswer';

/** A partner says something, and the child answers aloud. Only the first of the question's dialogues is held. */
export function DialogueTemplate({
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
  const dialogue = test.dialogues?.[0];
  const saved = answerInfo?.resultArray?.[0];
  const {results, reports} = useSpokenAnswer(saved, answer =>
    onSelectEvent(test.id, 'score' in answer ? {resultArray: [{dialogueId: dialogue!.id, ...answer}]} : answer),
  );
  const isHidden = isExamTest && !isReviewTest;
  if (!dialogue)
    return (
      <SpeechFrame kind="dialogue" {...frame}>
        {null}
      </SpeechFrame>
    );
  const {id: dialogueId, statement, answer: sentence = ''} = dialogue;
  const picture = localPathOf(fileList, dialogue.logoUri);
  const answerSoundUri = localPathOf(fileList, dialogue.answerSoundUri);
  return (
    <SpeechFrame
      {...frame}
      kind="dialogue"
      isAnswered={Boolean(results?.length)}
      control={
        <RecognitionControlSection
          isDialogue
          soundUri={localPathOf(fileList, dialogue.soundUri)}
          answerSoundUri={answerSoundUri}
          recordName={`${test.id}-${dialogueId}`}
          recognitionSentence={sentence}
          answerResult={saved}
          isComplete={isReviewTest || isComplete}
          hideStar={isHidden}
          autoPlayDelay={autoPlayDelay}
          setIsRecognizing={setIsRecognizing}
          autoRecord={autoRecord}
          style={styles.control}
          {...reports}
        />
      }>
      {picture ? <QuestionPicture localImage={picture} /> : null}
      <View style={styles.talk}>
        <DialogueQuestion sentence={statement} />
        <DialogueAnswer
          sentence={sentence}
          soundUri={answerSoundUri}
          recognitionResult={results}
          isReviewTest={isReviewTest}
          hideResult={isHidden}
        />
      </View>
    </SpeechFrame>
  );
}

const styles = createStyle({
  talk: {gap: 16, marginTop: 24, marginHorizontal: 20},
  control: {minHeight: 250},
});
