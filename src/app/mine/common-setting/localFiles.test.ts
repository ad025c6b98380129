import {STORAGE_TEST_ATTACHMENTS} from '@/constants/storageKeys';
import {files} from '@/platform/files';
import {storage} from '@/utils/storage';
import {clearLocalFiles, getLocalFilesSize} from './localFiles';

jest.mock('@/platform/files', () => ({files: {size: jest.fn(), remove: jest.fn()}}));

const attachments = () => storage.ids(STORAGE_TEST_ATTACHMENTS);

test('the size of the downloaded questions is right after they were deleted, and after deleting has failed half-way', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  storage.save(STORAGE_TEST_ATTACHMENTS, 'testResource/1.mp3', null, 'first');
  jest.mocked(files.size).mockResolvedValue(1_572_864);
  expect(await getLocalFilesSize()).toBe(1.5);

  jest.mocked(files.remove).mockRejectedValueOnce(new Error('in use'));
  jest.mocked(files.size).mockResolvedValue(1_048_576);
  expect([await clearLocalFiles(), await getLocalFilesSize(), attachments()]).toEqual([false, 1, ['first']]);

  expect([await clearLocalFiles(), await getLocalFilesSize(), attachments()]).toEqual([true, 0, []]);
});
