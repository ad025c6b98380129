import {TestQuestionType} from '@/constants/tests';
import type {TestQuestion} from '@/models/test/testRecords';
import {files} from '@/platform/files';
import {readAnimations} from './readAnimations';

test('each animation of a part is read once, and a damaged one is left out', async () => {
  const read = jest
    .spyOn(files, 'readText')
    .mockImplementation(async path => (path.includes('torn') ? '{"v":' : `{"w": 9, "h": 9, "v": "${path}"}`));
  const options = [{id: 1, name: 'cow', lottieUri: '/cow.json'}];
  const questions: TestQuestion[] = [
    {id: 1, type: TestQuestionType.SceneSelection, lottieUri: '/barn.json', lottie1Uri: '/torn.json', options},
    {id: 2, type: TestQuestionType.SceneSelection, lottieUri: '/barn.json', options: [{id: 2, name: 'pig'}]},
  ];
  const found = await readAnimations(questions, {
    '/barn.json': 'files/1',
    '/torn.json': 'files/torn',
    '/cow.json': 'files/2',
  });
  expect(read).toHaveBeenCalledTimes(3);
  expect(found).toEqual({
    '/barn.json': {w: 9, h: 9, v: 'files/1'},
    '/cow.json': {w: 9, h: 9, v: 'files/2'},
  });
});
