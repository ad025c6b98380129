import {render, screen} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {chain} from '@/localization/catalogue';
import type {TestRecord} from '@/models/test/testRecords';
import type {UnsentAnswer} from '../unsentAnswers';
import {SpeechCombo, WritingCombo} from './TaskView';

/** The service's statuses of homework. */
const [WAITS, SENT_BACK, REVIEWED] = [0, 1, 2];
const [PHOTO, VOICE, VIDEO] = ['jpg', 'mp3', 'mp4'].map(ending => `https://files/a.${ending}`);
const LOCAL = {photo: {uri: PHOTO, type: 'image/jpeg'}} as UnsentAnswer;
const comment = '画得真可爱！';

/** All that a task may say about its answer, and offer to do with it. */
const WORDS = {
  photo: '上传照片',
  speak: '点击开始录音',
  waits: '老师点评中，请耐心等候',
  refused: '作业不符合要求，请重新提交',
  again: '重新提交',
  upload: '重新上传',
  remove: '删除',
  keep: '取消',
  picture: chain.test.showPicture,
  comment,
  posture: '站姿体态',
  language: '语言丰富',
  handIn: chain.test.submit,
};

type Given = {
  address?: string;
  status?: number;
  unsent?: UnsentAnswer;
  isSpoken?: boolean;
  hasNoMarks?: boolean;
  isRecordingAnew?: boolean;
};

function shownIn(
  Task: typeof SpeechCombo | typeof WritingCombo,
  {address, status, unsent, isSpoken, hasNoMarks, isRecordingAnew = false}: Given,
) {
  const record =
    status === undefined ? undefined : {testId: 7, status, reviewText: comment, ...(!hasNoMarks && {fluency: 2})};
  const nodes = isSpoken ? [{bid: 4, name: 'record'}] : [];
  const recorder = {isRecording: false, isBusy: false, onPress: jest.fn()};
  const props = {
    task: {id: 7, editor: {nodes}},
    files: {},
    record: record as TestRecord | undefined,
    address,
    controls: {unsent, recorder, isSending: false, isRecordingAnew},
    isLast: true,
    isComplete: true,
  };
  render(<Task {...(props as unknown as ComponentProps<typeof WritingCombo>)} />);
  const isShown = (word: string) => screen.queryAllByText(word).length + screen.queryAllByLabelText(word).length > 0;
  return Object.entries(WORDS).flatMap(([name, word]) => (isShown(word) ? name : []));
}

test.each<[string, Given, string[]]>([
  ['nothing yet', {}, ['photo', 'handIn']],
  ['a photo that the teacher has yet to see', {address: PHOTO, status: WAITS}, ['waits', 'again', 'picture', 'handIn']],
  ['a photo that could not be uploaded', {unsent: LOCAL}, ['upload', 'remove', 'picture', 'handIn']],
  [
    'a new photo that isn’t saved',
    {address: PHOTO, status: WAITS, unsent: {result: PHOTO}},
    ['again', 'remove', 'picture', 'handIn'],
  ],
  [
    'a photo that the teacher has sent back',
    {address: PHOTO, status: SENT_BACK},
    ['refused', 'again', 'picture', 'comment', 'handIn'],
  ],
  ['a photo that the teacher has reviewed', {address: PHOTO, status: REVIEWED}, ['picture', 'comment', 'language']],
  ['a photo with a comment but no marks', {address: PHOTO, status: REVIEWED, hasNoMarks: true}, ['picture', 'comment']],
  ['nothing for a task to speak to', {isSpoken: true}, ['speak']],
  [
    'a recording that the child speaks once more, or keeps',
    {isSpoken: true, address: VOICE, status: WAITS, isRecordingAnew: true},
    ['speak', 'waits', 'keep'],
  ],
  ['a photo for such a task, before the review', {isSpoken: true, address: PHOTO, status: WAITS}, ['speak', 'waits']],
  [
    'a photo for such a task, after the review',
    {isSpoken: true, address: PHOTO, status: REVIEWED},
    ['picture', 'comment', 'language'],
  ],
])('what a written task says about %s', (_, given, shown) => expect(shownIn(WritingCombo, given)).toEqual(shown));

test.each([
  ['recording', VOICE, ['comment', 'language']],
  ['video', VIDEO, ['comment', 'posture', 'language']],
])('the teacher’s marks for a %s', (_, address, shown) => {
  expect(shownIn(SpeechCombo, {address, status: REVIEWED})).toEqual(shown);
  const given = screen.getAllByRole('img', {name: /^[1-3]\/3$/}).map(stars => stars.getAttribute('aria-label'));
  expect(given).toEqual(['2/3']);
});
