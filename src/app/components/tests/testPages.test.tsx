import {fireEvent, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {fileModel} from '@/models/file/fileModel';
import {DownloadProgressView} from './download-progress-page/DownloadProgressPage';
import {TestDownloadProgress} from './test-download-progress/TestDownloadProgress';
import {TestFooter} from './TestFooter';

test.each([
  ['a test', (retry: () => void) => <TestDownloadProgress downloadError onDownloadRetryEvent={retry} />],
  ['a page held sideways', (retry: () => void) => <DownloadProgressView netError onRefresh={retry} />],
])('if the files of %s don’t come, a press fetches them again', (_, draw) => {
  const retry = jest.fn();
  render(draw(retry));
  fireEvent.click(screen.getByText(chain.test.downLoadAgain));
  expect(retry).toHaveBeenCalledTimes(1);
});

test.each([
  ['a test', <TestDownloadProgress key="" downloadError={false} onDownloadRetryEvent={() => undefined} />],
  ['a page held sideways', <DownloadProgressView key="" />],
])('a child sees how many of the files of %s have come', (_, page) => {
  fileModel.setTotalFileCount(40);
  fileModel.setDownloadFileCount(10);
  render(page);
  screen.getByText(/\b25%/);
});

test('a child can go back to its last question, but not from the first one', () => {
  const [next, back] = [jest.fn(), jest.fn()];
  const draw = (previous?: string) => (
    <TestFooter buttonTitle="Next" onButtonPress={next} previousButtonTitle={previous} onPreviousButtonPress={back} />
  );
  const {rerender} = render(draw());
  expect(screen.getAllByRole('button')).toHaveLength(1);
  rerender(draw('Back'));
  for (const name of ['Next', 'Back']) fireEvent.click(screen.getByRole('button', {name}));
  expect([next.mock.calls.length, back.mock.calls.length]).toEqual([1, 1]);
});
