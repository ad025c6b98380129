import {NodeBId, TestGameId} from '@/constants/testV2';
import type {TestV2Node} from '@/models/test/testV2Records';
import {contentOf, gameOf, isAnswerableTask} from './taskContent';

const {Page, Image, Label, RichText, Video} = NodeBId;
const pageOf = (...nodes: TestV2Node[]) => contentOf({editor: {nodes: [{bid: Page, nodes}]}});

test('the name of each part of a page says whether it is a title, a question or a tip', () => {
  const page = pageOf(
    {name: 'title', texts: [{text: 'First'}]},
    {bid: RichText, name: 'title', texts: [{text: 'My cat'}, {text: 'and more'}]},
    {bid: RichText, name: 'question', texts: [{text: 'Draw\r\n it.\n'}, {text: 'Write.'}]},
    {bid: Label, name: 'question', text: 'Sign it.'},
    {bid: Image, name: 'questionPic', file: {uri: '/cat.png'}},
    {bid: Image, name: 'questionPic'},
    {bid: Video, name: 'questionPic', file: {uri: '/wrong.mp4'}},
    {bid: Video, name: 'questionVideo', file: {uri: '/cat.mp4'}},
    {bid: Label, name: 'tipText', text: 'Sharp photos, please'},
    {bid: Label, name: 'decoration', text: 'Miau'},
  );
  expect(page).toEqual({
    title: 'My cat',
    pictures: ['/cat.png'],
    videos: ['/cat.mp4'],
    lines: ['Draw it.', 'Write.', 'Sign it.'],
    tips: ['Sharp photos, please'],
    isAnsweredByVoice: false,
  });
});

test('a task asks for a recording if its page has the image "record", however deep', () => {
  const mark = {bid: Image, name: 'record'};
  expect(pageOf({nodes: [{bid: Label}, {nodes: [mark]}]}).isAnsweredByVoice).toBe(true);
  expect(pageOf({nodes: [{...mark, bid: Label}]}).isAnsweredByVoice).toBe(false);
});

test.each([
  [undefined, TestGameId.Writing, true],
  [{}, TestGameId.Writing, true],
  [{gameId: TestGameId.Speech}, TestGameId.Speech, true],
  [{gameId: 'Dance-A01' as TestGameId}, 'Dance-A01', false],
])('a task with the template %j is of the kind %s, which can be answered here: %s', (template, game, isAnswerable) =>
  expect([gameOf({template}), isAnswerableTask({id: 1, template})]).toEqual([game, isAnswerable]),
);
