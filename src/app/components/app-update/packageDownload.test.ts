import {files} from '@/platform/files';
import {InstallApk} from '@/platform/stand-ins/InstallApk';
import {downloadApk, setBackgroundDownload} from './packageDownload';

const URL = 'https://example.com/parents.apk';
const install = jest.spyOn(InstallApk, 'install').mockResolvedValue();
const download = jest.spyOn(files, 'fetch');
jest.spyOn(files, 'localPath').mockResolvedValue('/app/parents.apk');

const view = () => ({onProgress: jest.fn(), onFail: jest.fn(), onDone: jest.fn()});
const settle = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
});

test('a view that opens again joins the running download', async () => {
  let progress: ((done: number, total: number) => void) | undefined;
  let end = () => undefined as void;
  download.mockImplementationOnce((_url, _path, options) => {
    progress = options?.onProgress;
    return new Promise(resolve => (end = resolve));
  });
  const [first, second] = [view(), view()];
  downloadApk(URL, first);
  await settle();
  progress?.(257, 1000);
  expect(first.onProgress).toHaveBeenLastCalledWith(0.26);
  setBackgroundDownload(URL);
  downloadApk(URL, second);
  expect(second.onProgress).toHaveBeenLastCalledWith(0.26);
  end();
  await settle();
  expect([download.mock.calls.length, first.onDone.mock.calls.length, second.onDone.mock.calls.length]).toEqual([
    1, 0, 1,
  ]);
  expect(install).toHaveBeenCalledWith('/app/parents.apk', expect.stringContaining('.'));
});

test('an open view shows the failure; without a view, the download is tried three times more', async () => {
  download.mockRejectedValue(new Error('offline'));
  const open = view();
  downloadApk(URL, open);
  await settle();
  expect([open.onFail.mock.calls.length, download.mock.calls.length]).toEqual([1, 1]);
  setBackgroundDownload(URL);
  await settle();
  expect([open.onFail.mock.calls.length, download.mock.calls.length]).toEqual([1, 5]);
  expect(install).not.toHaveBeenCalled();
});
