import {files} from '@/platform/files';
import {userModel} from '@/models/user/userModel';
import {dropSettled, findUnsent, keepUnsent, type UnsentAnswer} from './unsentAnswers';

const LESSON = 5;
const file = (uri: string) => ({uri, type: '', filename: uri, fileSize: 1});

test.each<[string, UnsentAnswer, UnsentAnswer | undefined]>([
  ['a photo', {photo: file('photo')}, {photo: file('photo')}],
  ['a video', {video: file('video')}, {video: file('video')}],
  ['an uploaded answer', {result: 'https://files/a.jpg'}, {result: 'https://files/a.jpg'}],
  ['a photo that the phone has deleted', {photo: file('gone')}, undefined],
])('%s that was not sent is offered again when its homework opens', async (_, kept, found) => {
  jest.spyOn(userModel, 'childId').mockReturnValue(1);
  jest.spyOn(files, 'exists').mockImplementation(async uri => uri !== 'gone');
  keepUnsent(LESSON, 7, kept);
  expect((await findUnsent(LESSON, [7]))[7]).toEqual(found);
  // Once it is sent, it is offered no more.
  keepUnsent(LESSON, 7);
  expect((await findUnsent(LESSON, [7]))[7]).toBeUndefined();
});

test('the copy of a video is deleted only once its answer is settled', async () => {
  jest.spyOn(userModel, 'childId').mockReturnValue(1);
  const remove = jest.spyOn(files, 'remove').mockResolvedValue();
  const unsent = {video: {...file('video'), copy: 'copy'}, result: 'https://files/a.mp4'};
  keepUnsent(LESSON, 7, unsent);
  keepUnsent(LESSON, 7, unsent);
  expect(remove).not.toHaveBeenCalled();
  const record = {testId: 7, subTests: [{testId: 7, result: unsent.result}]};
  dropSettled(LESSON, {record, unsent: {7: unsent}});
  expect(remove.mock.calls).toEqual([['copy']]);
  expect((await findUnsent(LESSON, [7]))[7]).toBeUndefined();
});
