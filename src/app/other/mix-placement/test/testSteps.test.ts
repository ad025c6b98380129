import {TestQuestionType} from '@/constants/tests';
import {fileModel} from '@/models/file/fileModel';
import * as transport from '@/models/core/transport';
import {loadStep} from './testSteps';

const exchange = jest.spyOn(transport, 'exchange');
const fetchFiles = jest.spyOn(fileModel, 'dealComboTestFiles');
beforeEach(() => {
  exchange.mockReset();
  fetchFiles.mockReset().mockResolvedValue({'/cat.svg': 'here/cat.svg'});
});

const {TextOptions, PictureOptions, Recognition} = TestQuestionType;
const options = [{id: 1, name: 'cat', correct: true}];
const set = (id: number, ...tests: object[]) => ({next: {id, flag: 'L4A', tests: {id, type: 'freeCombo', tests}}});
const unknown = {id: 9, type: 'sing', options};
const lost = {id: 8, type: PictureOptions, options: [{id: 1, name: '', correct: true, logoUri: '/lost.svg'}]};

/** What the app gets after set 3 was answered rightly, and which sets it has reported since. */
async function follow(...replies: object[]) {
  for (const body of replies) exchange.mockResolvedValueOnce({kind: 'reply', status: 200, body});
  const step = await loadStep(3, 1);
  const asked = exchange.mock.calls.map(([{url, query}]) => `${url.split('/').at(-1)} ${query?.allCorrect}`);
  return {step: step && ('set' in step ? step.set.questions.map(({id}) => id) : step), asked};
}

test.each<[string, object[], {step: unknown; asked: string[]}]>([
  [
    'questions that nobody can answer are left out',
    [set(4, unknown, {id: 1, type: TextOptions, options}, lost, {id: 2, type: Recognition})],
    {step: [1, 2], asked: ['3 1']},
  ],
  [
    'a set in which nothing can be answered counts as failed',
    [set(4, unknown), {suggestion: {level: 0}}],
    {step: {level: 0}, asked: ['3 1', '4 0']},
  ],
  [
    'a level ends the test whatever else comes',
    [{...set(4, unknown), suggestion: {level: -1}}],
    {step: {level: -1}, asked: ['3 1']},
  ],
  ['a suggestion without a level leads nowhere', [{suggestion: {}}], {step: undefined, asked: ['3 1']}],
  ['an empty answer leads nowhere', [{}], {step: undefined, asked: ['3 1']}],
  ['a set without questions that comes again leads nowhere', [set(3, unknown)], {step: undefined, asked: ['3 1']}],
])('%s', async (_, replies, expected) => expect(await follow(...replies)).toEqual(expected));

test('a set whose files can’t be fetched doesn’t begin', async () => {
  fetchFiles.mockRejectedValue(new Error('offline'));
  expect((await follow(set(4, {id: 1, type: TextOptions, options}))).step).toBeUndefined();
});
