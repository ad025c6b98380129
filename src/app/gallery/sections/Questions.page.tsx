import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Button} from '@/app/components/kit/button/Button';
import {ChoicePill} from '@/app/components/kit/choice-pill/ChoicePill';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {questionTemplates} from '@/app/components/tests/questions/questionTemplates';
import {getInstructionTitle} from '@/app/components/tests/questions/utilities';
import {PageDirection, TestInstruction, TestQuestionType} from '@/constants/tests';
import type {TestAnswer, TestAnswers} from '@/models/test/testRecords';
import {questionFiles, questionNames, questionSamples} from '../questionSamples';

const MODES = ['practice', 'exam', 'handed in', 'review'] as const;
const TO_CONFIRM: TestQuestionType[] = [TestQuestionType.WordScramble, TestQuestionType.SentenceScramble];

/** Asks the questions of an exercise. What was answered is kept for the other modes. */
export function Questions() {
  const [mode, setMode] = useState<(typeof MODES)[number]>('practice');
  const [page, setPage] = useState({index: 0, direction: PageDirection.Next});
  const [answers, setAnswers] = useState<TestAnswers>({});
  const [pending, setPending] = useState<TestAnswer>();
  const question = questionSamples[page.index]!;
  const {Template, instruction} = questionTemplates[question.type]!;
  const mustConfirm = TO_CONFIRM.includes(question.type) && mode === 'practice';
  const isExamTest = mode === 'exam' || mode === 'handed in';

  const accept = (answer?: TestAnswer) => setAnswers({...answers, [question.id]: answer});
  const turnTo = (index: number) => {
    setPending(undefined);
    setPage({index, direction: index < page.index ? PageDirection.Previous : PageDirection.Next});
  };
  return (
    <BasePage showContent navBarProps={{title: 'Questions'}}>
      <ScrollView horizontal style={styles.bar} contentContainerStyle={styles.pills}>
        {questionNames.map((name, index) => (
          <ChoicePill
            key={name}
            size="small"
            title={name}
            isChosen={index === page.index}
            onPress={() => turnTo(index)}
          />
        ))}
      </ScrollView>
      <View style={styles.pills}>
        {MODES.map(name => (
          <ChoicePill key={name} size="small" title={name} isChosen={name === mode} onPress={() => setMode(name)} />
        ))}
      </View>
      <Template
        key={`${question.id} ${mode}`}
        {...getInstructionTitle(TestInstruction[instruction], question)}
        test={question}
        fileList={questionFiles}
        answerInfo={answers[question.id]}
        onSelectEvent={(_, answer) => (mustConfirm ? setPending(answer) : accept(answer))}
        isReviewTest={mode === 'review'}
        isExamTest={isExamTest}
        isComplete={mode === 'handed in'}
        autoPlayDelay={200}
        pageDirection={page.direction}
      />
      <View style={styles.foot}>
        {mustConfirm && <Button title="Confirm" disabled={!pending} onPress={() => accept(pending)} />}
        <Button kind="quiet" title="Forget" onPress={() => accept(undefined)} />
      </View>
    </BasePage>
  );
}

const styles = createStyle({
  bar: {flexGrow: 0},
  pills: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 8, paddingHorizontal: 16},
  foot: {position: 'absolute', right: 16, bottom: 16, flexDirection: 'row', gap: 8},
});
