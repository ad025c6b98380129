import {render, screen} from '@testing-library/react';
import {TestQuestionType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import type {TestQuestion} from '@/models/test/testRecords';
import {questionTemplates} from './questionTemplates';

jest.mock('@/platform/sound', () => ({sounds: {load: jest.fn(), playWhenSilent: jest.fn()}}));
// As on an Android phone.
jest.mock('@/constants/app', () => ({...jest.requireActual<object>('@/constants/app'), FILE_PREFIX: 'file://'}));

const {TextOptions, AudioOptions, TrueFalse, PictureOptions} = TestQuestionType;
const FILES = {'/what.mp3': '/data/what.mp3', '/frog.png': '/data/frog.png'};

function ask(question: Pick<TestQuestion, 'type'> & Partial<TestQuestion>) {
  const {Template} = questionTemplates[question.type]!;
  const test = {id: 7, statement: '', ...question};
  return render(<Template test={test} instruction="" instructionEn="" fileList={FILES} onSelectEvent={jest.fn()} />);
}

test.each([TextOptions, AudioOptions, TrueFalse])(
  'a child gets a question that is only written, or only spoken: %s',
  type => {
    const {unmount} = ask({type, statement: 'Green?'});
    screen.getByText('Green?');
    unmount();
    ask({type, soundUri: '/what.mp3'});
    screen.getByRole('button', {name: chain.message.soundType});
  },
);

test('each spoken answer can be heard', () => {
  const options = [1, 2].map(id => ({id, name: '', correct: id === 1, soundUri: '/what.mp3'}));
  ask({type: AudioOptions, options});
  expect(screen.getAllByRole('button', {name: chain.message.soundType})).toHaveLength(options.length);
});

test('an Android phone shows the downloaded pictures to choose from', () => {
  const {container} = ask({
    type: PictureOptions,
    options: [{id: 1, name: 'frog', correct: true, logoUri: '/frog.png'}],
  });
  expect(container.querySelector('img')?.src).toBe('file:///data/frog.png');
});
