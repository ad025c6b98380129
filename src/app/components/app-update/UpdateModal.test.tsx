import {act, fireEvent, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {scriptUpdates} from '@/platform/scriptUpdates';
import * as packages from './packageDownload';
import {ScriptUpdateModal} from './ScriptUpdateModal';
import {UpdateModal} from './UpdateModal';

const {cancelUpdate, close, upgradeNow} = chain.updateApp;

const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));
const press = async (name: string) => {
  fireEvent.click(screen.getByText(name));
  await pass();
};
const pressBack = async () => {
  fireEvent.keyDown(window, {key: 'Escape'});
  await pass();
};

const onHidden = jest.fn();
const download = jest.spyOn(packages, 'downloadApk').mockImplementation();
const goOnDownloading = jest.spyOn(packages, 'setBackgroundDownload').mockImplementation();

async function open(isForced: boolean) {
  render(<UpdateModal url="https://example.com/parents.apk" isForced={isForced} onHidden={onHidden} />);
  await pass();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['by its button', () => press(cancelUpdate)],
  ['by the back button', pressBack],
])('a parent can put an update off %s', async (_, leave) => {
  await open(false);
  await leave();
  expect([onHidden, download, goOnDownloading].map(({mock}) => mock.calls.length)).toEqual([1, 0, 0]);
});

test('a parent can use the app while an update is being downloaded', async () => {
  await open(false);
  await press(upgradeNow);
  act(() => download.mock.lastCall![1].onProgress(0.26));
  screen.getByText('26%');
  await press(close);
  expect([onHidden, download, goOnDownloading].map(({mock}) => mock.calls.length)).toEqual([1, 1, 1]);
});

test('an update that is needed can’t be put off, and is offered again if it wasn’t installed', async () => {
  await open(true);
  expect(screen.queryByText(cancelUpdate)).toBeNull();
  await press(upgradeNow);
  expect(screen.queryByText(close)).toBeNull();
  await pressBack();
  act(() => download.mock.lastCall![1].onDone());
  await press(upgradeNow);
  expect([onHidden, download].map(({mock}) => mock.calls.length)).toEqual([0, 2]);
});

test.each<[string, () => unknown, number]>([
  ['goes on without the restart by the back button', pressBack, 0],
  [
    'goes on without it by a tap beside the card',
    () => fireEvent.click(screen.getByRole('alertdialog').querySelector('[tabindex]')!),
    0,
  ],
  ['restarts the app', () => press(chain.updateApp.updateNow), 1],
])('after an update that needs a restart, a parent %s', async (_, leave, restarts) => {
  const restart = jest.spyOn(scriptUpdates, 'restart').mockImplementation();
  render(<ScriptUpdateModal onHidden={onHidden} />);
  await pass();
  await leave();
  await pass();
  expect([restart.mock.calls.length, onHidden.mock.calls.length]).toEqual([restarts, 1 - restarts]);
});
