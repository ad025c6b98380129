import {StoryPageType, TestComboType, TestQuestionType} from '@/constants/tests';
import type {ComboTest, TestQuestion} from '@/models/test/testRecords';
import {firstPage, promptKindOf, resultAnswers, sectionsOf, StoryPromptKind} from './storyRules';

const {StoryBookCombo, SoundStoryBookCombo, PictureCombo, AudioCombo, TextCombo, FreeCombo} = TestComboType;
const files = {'/1.png': 'one', '/3.png': 'three', '/1.mp3': 'first', '/3.mp3': 'third'};
const combo = (type: TestComboType, fields: Partial<ComboTest> = {}): ComboTest => ({
  id: 1,
  type,
  category: 'Reading',
  ...fields,
});
const storyCards = [
  {text: 'Pip wakes up.', logoUri: '/1.png?v=2', soundUri: '/1.mp3'},
  {text: ' ', logoUri: '/2.png', soundUri: '/2.mp3'},
  {text: 'Pip sails home.', logoUri: '/3.png', soundUri: '/3.mp3'},
];
const question = (id: number, fields: Partial<TestQuestion> = {}): TestQuestion => ({
  id,
  type: TestQuestionType.TextOptions,
  statement: 'Who?',
  options: [{id: 1, name: 'Pip'}],
  ...fields,
});

const nothing = {pictures: [], text: '', cardSounds: undefined, sound: undefined};
test.each([
  [
    'the texts and the downloaded pictures of a story book',
    combo(StoryBookCombo, {storyCards}),
    {...nothing, pictures: ['one', 'three'], text: 'Pip wakes up.\nPip sails home.\n'},
  ],
  [
    'only the sounds of a story to listen to',
    combo(SoundStoryBookCombo, {storyCards}),
    {...nothing, cardSounds: ['first', 'third']},
  ],
  ['a picture', combo(PictureCombo, {logoUri: '/1.png', statement: 'no'}), {...nothing, pictures: ['one']}],
  ['nothing if the picture is missing', combo(PictureCombo, {logoUri: '/2.png'}), nothing],
  ['a sound', combo(AudioCombo, {soundUri: '/1.mp3', logoUri: '/1.png'}), {...nothing, sound: 'first'}],
  ['a text', combo(TextCombo, {statement: 'Read.'}), {...nothing, text: 'Read.'}],
])('beside its questions a combo shows %s', (_, given, sections) => expect(sectionsOf(given, files)).toEqual(sections));

test.each([
  ['sounds first of all', {storyCards}, StoryPromptKind.Audio],
  ['texts when no sound is there', {storyCards: [{text: 'Hi', logoUri: '/1.png'}]}, StoryPromptKind.Text],
  ['pictures alone', {storyCards: [{logoUri: '/1.png', soundUri: '/2.mp3'}]}, StoryPromptKind.Picture],
  ['its own sound, as an empty list is no card', {storyCards: [], soundUri: '/1.mp3'}, StoryPromptKind.Audio],
  ['its own sound without cards', {soundUri: '/1.mp3'}, StoryPromptKind.Audio],
  ['its own picture, and a text that is not shown', {logoUri: '/1.png', statement: 'Hi'}, StoryPromptKind.Picture],
])('the instruction announces %s', (_, fields, kind) =>
  expect(promptKindOf(combo(StoryBookCombo, fields), files)).toBe(kind),
);

test.each([
  ['a text begins with its questions', TextCombo, false, StoryPageType.QuestionPage],
  ['plain questions are asked at once', FreeCombo, false, StoryPageType.QuestionPage],
  ['a sound is heard before its questions', AudioCombo, false, StoryPageType.QuestionPlayerPage],
  ['a finished combo shows its results', AudioCombo, true, StoryPageType.ResultPage],
])('%s', (_, type, isDone, page) => expect(firstPage(type, isDone)).toBe(page));

test('in a combo made of parts a question without an answer counts as wrong', () => {
  const right = {id: 1, correct: true, shuffleArray: [1]};
  const whole = combo(FreeCombo, {tests: [{...combo(TextCombo, {tests: [question(11), question(12)]}), id: 5}]});
  expect(resultAnswers(whole, {11: right})).toMatchObject({11: right, 12: {correct: false, shuffleArray: []}});
});
