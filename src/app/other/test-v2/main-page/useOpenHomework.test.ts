import {act, renderHook, waitFor} from '@testing-library/react';
import {serve} from '@test/serve';
import {TestType} from '@/constants/testType';
import {fileModel} from '@/models/file/fileModel';
import {pause} from '@/utils/pacing';
import {saveHomework} from '../homeworkRequests';
import {useOpenHomework} from './useOpenHomework';

/** The service's numbers for the two parts of a lesson's homework. */
const [BEFORE, AFTER] = [0, 1];
const tasks = [
  {id: 7, stage: BEFORE},
  {id: 12, stage: AFTER},
  {id: 13, stage: AFTER, template: {gameId: 'Dance-A01'}},
];

/** Opens homework while one of its answers is still on its way to the service. */
async function open(testType: TestType, task: number) {
  const stored: Record<string, object | undefined> = {};
  const partOf = (url: string) => url.split('/').find(part => /^(preT|t)ests$/.test(part))!;
  serve({
    'GET /courses/lessons/5/tests': {name: '5', testv2: tasks},
    'GET /lessons/5/*/last': ({url}) => [stored[partOf(url)] ?? []].flat(),
    'POST /lessons/5/*': async ({url, body}) => {
      await pause(20);
      stored[partOf(url)] = (body as {tests: object}).tests;
    },
    'GET /courses/1/lessons/5': {},
  });
  const homework = {courseId: 1, lessonId: 5, testType};
  void saveHomework(homework, {testId: task, subTests: [{testId: task, result: 'https://files/a.jpg'}]}, 60);
  const {result} = renderHook(() => useOpenHomework(homework));
  await waitFor(() => expect(result.current.opened).toBeDefined());
  return result;
}

test.each([
  ['before', TestType.Preview, 7],
  ['after', TestType.Normal, 12],
])('homework for the time %s a class is handed in and found again as such', async (_, testType, task) => {
  const {current} = await open(testType, task);
  expect([current.opened?.tasks.map(({id}) => id), current.opened?.sheet.record?.testId]).toEqual([[task], task]);
});

test('homework whose pictures could not be fetched opens at the next try', async () => {
  jest.spyOn(fileModel, 'getLocalFiles').mockResolvedValue(undefined);
  const fetchFiles = jest.spyOn(fileModel, 'dealTestV2Files').mockRejectedValue(new Error('offline'));
  const homework = await open(TestType.Normal, 12);
  const state = () => [homework.current.opened?.hasFailed, homework.current.opened?.files];
  expect(state()).toEqual([true, undefined]);
  const found = {'/cat.png': 'here/cat.png'};
  fetchFiles.mockResolvedValue(found);
  await act(async () => void homework.current.onDownloadRetry());
  expect(state()).toEqual([false, found]);
});
