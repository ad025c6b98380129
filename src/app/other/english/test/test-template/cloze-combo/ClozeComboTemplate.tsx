import {useEffect, useState} from 'react';
import {getInstructionTitle} from '@/app/components/tests/questions/utilities';
import {TestInstruction} from '@/constants/tests';
import {useText} from '@/localization/catalogue';
import {comboProgressModel} from '@/models/test/comboProgressModel';
import type {TestAnswers} from '@/models/test/testRecords';
import {answeredShare, savedAnswers} from '../../comboRules';
import {TestNavBar} from '../../components/nav-bar/TestNavBar';
import type {ComboTemplateProps} from '../comboTemplate';
import {EmptyCombo} from '../EmptyCombo';
import {HandInFooter} from '../HandInFooter';
import {gapQuestions} from './clozeArticle';
import {ClozeContent} from './ClozeContent';

/** An article with gaps: the child chooses a word for each. */
export function ClozeComboTemplate(props: ComboTemplateProps) {
  const {comboTest, testRecords, isReviewTest, isExamTest, isComplete, keptWork, onWorkChange} = props;
  const {onClosePage, setAutoNextEvent, setAutoRecordEvent} = props;
  const text = useText();
  const [answers, setAnswers] = useState<TestAnswers>(() =>
    isReviewTest ? savedAnswers(testRecords, comboTest.id) : (keptWork?.answers ?? {}),
  );
  const asked = gapQuestions(comboTest).filter(question => question !== undefined);
  const share = isReviewTest ? 1 : answeredShare(asked, answers);
  useEffect(
    () => comboProgressModel.setAnswerProgress({comboId: comboTest.id, progress: share}),
    [comboTest.id, share],
  );

  const setters = {setAutoNextEvent, setAutoRecordEvent};
  if (asked.length === 0) return <EmptyCombo onClosePage={onClosePage} {...setters} />;
  return (
    <>
      <TestNavBar onCloseEvent={onClosePage} {...setters} />
      <ClozeContent
        {...getInstructionTitle(TestInstruction.cloze, comboTest)}
        testInfo={comboTest}
        answers={answers}
        isReviewTest={isReviewTest}
        isComplete={isComplete}
        onSelectOption={now => {
          setAnswers(now);
          onWorkChange({answers: now});
        }}
      />
      <HandInFooter
        {...props}
        isReady={share >= 1}
        question={isExamTest ? text.test.confirmSaveResult : undefined}
        onHandIn={() => props.saveFinishedInfo(answers)}
      />
    </>
  );
}
