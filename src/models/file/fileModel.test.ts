import {PluginId} from '@/constants/materials';
import {STORAGE_TEST_ATTACHMENTS} from '@/constants/storageKeys';
import {TEST_DOWNLOAD_DIR} from '@/constants/tests';
import {FailedDownload} from '@/platform/failedDownload';
import {files} from '@/platform/files';
import {removeDownloads} from '@/utils/downloads';
import {storage} from '@/utils/storage';
import {buildReachFilesList, buildTestFilesList, buildTestV2FilesList} from './fileLists';
import {fileModel} from './fileModel';

const kept = new Map<string, string>();
const transfers: {url: string; end: (error?: Error) => void; progress: () => void}[] = [];

jest.mock('@/platform/files', () => ({files: {}}));
Object.assign(files, {
  exists: async (path: string) => kept.has(path),
  localPath: async (path: string) => `/phone/${path}`,
  remove: async (folder: string) => [...kept.keys()].forEach(path => path.startsWith(folder) && kept.delete(path)),
  fetch: (url, path, options) =>
    new Promise<void>((resolve, reject) => {
      const end = (error?: Error) => {
        if (error) return reject(error);
        kept.set(path, url);
        resolve();
      };
      options?.signal?.addEventListener('abort', () => end(new Error('stopped')));
      transfers.push({url, end, progress: () => options?.onProgress?.(1)});
    }),
} satisfies Partial<typeof files>);

const settle = () => new Promise(resolve => setTimeout(resolve));
const endAll = () => transfers.splice(0).forEach(({end}) => end());
const counts = () => [fileModel.state.downloadFileCount, fileModel.state.totalFileCount];

beforeEach(async () => {
  await removeDownloads(TEST_DOWNLOAD_DIR);
  transfers.length = 0;
});

test('a file that is listed with two queries is downloaded once, and the progress counts both entries', async () => {
  const running = fileModel.dealBookAudioFiles(['/a/bear.mp3?v=1', '/a/bear.mp3?v=2', '/a/owl.mp3']);
  await settle();
  expect(transfers.map(({url}) => url.replace(/^.*com/, ''))).toEqual(['/a/bear.mp3?v=1', '/a/owl.mp3']);
  transfers.shift()?.end();
  await settle();
  await settle();
  expect(counts()).toEqual([2, 3]);
  endAll();
  expect(Object.keys(await running)).toEqual(['/a/bear.mp3', '/a/owl.mp3']);
  // Where the pages look for them.
  expect(fileModel.state.filesList).toEqual(await running);
  await fileModel.dealBookAudioFiles(['/a/owl.mp3']);
  expect(transfers).toEqual([]);
  expect(fileModel.state.filesList).toEqual(await running);
});

test('downloads of a page that was left change neither the progress nor the files of the next one', async () => {
  const left = fileModel.dealComboTestFiles({tests: [{logoUri: '/left.png'}]});
  const next = fileModel.dealComboTestFiles({tests: [{logoUri: '/next.png'}, {logoUri: '/more.png'}]});
  await settle();
  transfers.find(({url}) => url.endsWith('left.png'))?.end();
  await left;
  expect([counts(), fileModel.state.filesList?.['/left.png']]).toEqual([[0, 2], undefined]);
  endAll();
  expect(await next).toEqual(fileModel.state.filesList);
});

test('files that finish together change the progress only once', async () => {
  const tests = Array.from({length: 60}, (_, index) => ({soundUri: `/together/${index}.mp3`}));
  const running = fileModel.dealComboTestFiles({tests});
  await settle();
  const changes: number[] = [];
  const stop = fileModel.slice.subscribe(({downloadFileCount}) => changes.push(downloadFileCount));
  endAll();
  await running;
  await settle();
  stop();
  expect(changes).toEqual([0, 60]);
});

test('a download that is running when the files are deleted stops, and can start again', async () => {
  const test = {tests: [{soundUri: '/tale.mp3'}]};
  const broken = fileModel.dealComboTestFiles(test);
  await settle();
  const emptied = removeDownloads(TEST_DOWNLOAD_DIR);
  await expect(broken).rejects.toThrow('stopped');
  await emptied;
  expect([kept.size, await fileModel.checkComboTestFiles(test)]).toEqual([0, false]);
  const again = fileModel.dealComboTestFiles(test);
  await settle();
  endAll();
  await again;
  expect(await fileModel.checkComboTestFiles(test)).toBe(true);
});

const refuse = (status: number) => transfers.splice(0).forEach(({end}) => end(new FailedDownload(status)));

test('a file that the host doesn’t have blocks no test, and is used once the host has it', async () => {
  const test = {tests: [{soundUri: '/there.mp3'}, {soundUri: '/lost.mp3'}]};
  const running = fileModel.dealComboTestFiles(test);
  await settle();
  transfers.shift()?.end();
  refuse(404);
  expect(Object.keys(await running)).toEqual(['/there.mp3']);
  await settle();
  expect(counts()).toEqual([2, 2]);

  expect([await fileModel.checkComboTestFiles(test), fileModel.state.filesList?.['/lost.mp3']]).toEqual([
    true,
    undefined,
  ]);
  endAll();
  await settle();
  await fileModel.checkComboTestFiles(test);
  expect(fileModel.state.filesList?.['/lost.mp3']).toMatch(/mp3$/);
});

test('a host that is out of order doesn’t count as a missing file', async () => {
  const running = fileModel.dealComboTestFiles({tests: [{soundUri: '/busy.mp3'}]});
  await settle();
  refuse(503);
  await expect(running).rejects.toThrow('503');
});

test('a file is found by its address alone, or at the path that an earlier version stored', async () => {
  const running = fileModel.downloadFile('/tale.mp3');
  await settle();
  endAll();
  const path = await running;
  const id = path.replace(/^.*\/|\.mp3$/g, '');
  storage.clearIds(STORAGE_TEST_ATTACHMENTS);
  expect(await fileModel.checkFileExist('/tale.mp3')).toBe(path);
  kept.clear();
  kept.set('old/tale.mp3', '');
  storage.save(STORAGE_TEST_ATTACHMENTS, 'old/tale.mp3', null, id);
  expect(await fileModel.checkFileExist('/tale.mp3')).toBe('/phone/old/tale.mp3');
});

test('a download may wait while others make progress; it fails when none does, and can be tried again', async () => {
  jest.useFakeTimers();
  const outcomes = Promise.allSettled(['/owl.png', '/bear.png'].map(uri => fileModel.getFileLocalPath(uri)));
  await jest.advanceTimersByTimeAsync(20_000);
  transfers[0]?.progress();
  await jest.advanceTimersByTimeAsync(20_000);
  transfers.shift()?.end();
  await jest.advanceTimersByTimeAsync(40_000);
  jest.useRealTimers();
  expect((await outcomes).map(({status}) => status)).toEqual(['fulfilled', 'rejected']);
  const again = fileModel.getFileLocalPath('/bear.png');
  await settle();
  endAll();
  expect(await again).toMatch(/png$/);
});

test.each([
  ['no extension', 'https://host.com/a/b', /^\w+\.$/],
  ['a path that climbs out of its folder', 'https://host.com/a./../../x', /^[\w-]+\.$/],
  ['an extension that no file has', '/a.b%2F..', /^[\w-]+\.$/],
  ['an extension before the query', '/books/1.json?from=a.b', /^[\w-]+\.json$/],
  ['a name longer than phones allow', `/${'熊'.repeat(80)}.png`, /^[\w-]{200}\/[\w-]{1,200}\/?[\w-]*\.png$/],
])('a safe local name is made for an address with %s', async (_, uri, name) => {
  const running = fileModel.downloadFile(uri);
  await settle();
  endAll();
  expect((await running).replace(`/phone/${TEST_DOWNLOAD_DIR}/`, '')).toMatch(name);
});

test('all files of a record are listed, whatever it lacks', () => {
  const combo = {
    logoUri: '/combo.png',
    tests: [
      {soundUri: '/q.mp3', options: [{logoUri: '/o.png'}], dialogues: [{soundUri: '/d.mp3'}]},
      {soundUri: '/inner.mp3', tests: [{options: [{soundUri: '/deep.mp3'}]}]},
    ],
    storyCards: [{logoUri: '/card.png'}],
  };
  expect(buildTestFilesList({tests: [combo, {}]})).toEqual(
    ['/combo.png', '/q.mp3', '/o.png', '/d.mp3', '/inner.mp3', '/deep.mp3', '/card.png'], // in this order
  );
  const saved = {form: {data: {dowloadImage: {uri: '/save.png'}}}};
  expect(buildTestV2FilesList({testv2: [{editor: {uris: ['/e.png']}}, saved, {}]})).toEqual(['/e.png', '/save.png']);
  const text = {pluginId: PluginId.Text, logoUri: '/never.png'};
  const sound = {pluginId: PluginId.Sound, soundUri: '/s.mp3'};
  const picture = {pluginId: PluginId.Image, logoUri: '/p.png'};
  const page = [text, picture, {pluginId: PluginId.Container, bgUri: '/box.png', plugins: [sound, text]}];
  expect(buildReachFilesList({editors: {metas: [page]}})).toEqual(['/p.png', '/box.png', '/s.mp3']);
});

test('the speech model, which follows a child who reads aloud, is downloaded once', async () => {
  const first = fileModel.downloadStreamModel();
  await settle();
  expect(transfers).toHaveLength(1);
  endAll();
  await first;
  await fileModel.downloadStreamModel();
  expect(transfers).toHaveLength(0);
});
