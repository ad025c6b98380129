import {useState} from 'react';
import {ScrollView} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {ChoicePill} from '@/app/components/kit/choice-pill/ChoicePill';
import {createStyle} from '@/app/components/kit/style/createStyle';
import type {QuestionTemplateProps} from '@/app/components/tests/questions/questionTemplate';
import {questionTemplates} from '@/app/components/tests/questions/questionTemplates';
import {getInstructionTitle} from '@/app/components/tests/questions/utilities';
import {RESOURCE_URL} from '@/constants/config';
import {TestInstruction, TestQuestionType} from '@/constants/tests';
import type {RecognitionAnswer, TestQuestion} from '@/models/test/testRecords';

const FILES = [
  'lessons/rainy-day.svg',
  'things/cake.svg',
  'sounds/an-elephant-is-strong.mp3',
  'sounds/are-you-ready-yes-i-am.mp3',
];
const [scene, thing, sentence, talk] = FILES;
const fileList = Object.fromEntries(FILES.map(path => [path, `${RESOURCE_URL}/${path}`]));

const reading: TestQuestion = {
  id: 1,
  type: TestQuestionType.Recognition,
  statement: 'An elephant is strong.',
  logoUri: scene,
  soundUri: sentence,
};
const dialogue: TestQuestion = {
  id: 2,
  type: TestQuestionType.Dialogue,
  statement: '',
  dialogues: [
    {
      id: 1,
      statement: 'Happy birthday! Are you ready for the cake?',
      answer: 'Yes, I am!',
      soundUri: talk,
      answerSoundUri: talk,
      logoUri: thing,
    },
  ],
};

const toSaved = (words: string[]): RecognitionAnswer => ({
  score: 64,
  correct: true,
  results: words.map((word, index) => ({word, score: 0, type: ([1, 0, -1] as const)[index % 3]!})),
  recognizeType: 12,
});
const savedReading = toSaved(['An', 'elephant', 'is', 'strong']);
const savedDialogue = {resultArray: [{dialogueId: 1, ...toSaved(['Yes', 'I', 'am'])}]};

const STATES: Record<string, {test: TestQuestion} & Partial<QuestionTemplateProps>> = {
  Reading: {test: reading},
  'No picture': {test: {...reading, id: 3, logoUri: undefined}},
  Exam: {test: reading, isExamTest: true},
  Review: {test: reading, isReviewTest: true, answerInfo: savedReading},
  Dialogue: {test: dialogue},
  'Dialogue, review': {test: dialogue, isReviewTest: true, answerInfo: savedDialogue},
  'Dialogue, unanswered': {test: dialogue, isReviewTest: true},
};

export function SpokenQuestions() {
  const [name, setName] = useState('Reading');
  const {test, ...state} = STATES[name]!;
  const {Template, instruction} = questionTemplates[test.type]!;
  return (
    <BasePage showContent navBarProps={{title: 'Spoken questions'}}>
      <ScrollView horizontal role="radiogroup" style={styles.bar} contentContainerStyle={styles.states}>
        {Object.keys(STATES).map(title => (
          <ChoicePill key={title} size="small" title={title} isChosen={title === name} onPress={() => setName(title)} />
        ))}
      </ScrollView>
      <Template
        key={name}
        {...getInstructionTitle(TestInstruction[instruction], test)}
        test={test}
        fileList={fileList}
        autoPlayDelay={200}
        onSelectEvent={() => undefined}
        {...state}
      />
    </BasePage>
  );
}

const styles = createStyle({
  bar: {flexGrow: 0},
  states: {gap: 4, paddingHorizontal: 8},
});
