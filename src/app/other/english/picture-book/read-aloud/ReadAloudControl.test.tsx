import {act, render, screen} from '@testing-library/react';
import {Alert} from '@/app/components/kit/alert/Alert';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {chain} from '@/localization/catalogue';
import {PageRecorder, type ReadPage} from './PageRecorder';
import {ReadAloudControl} from './ReadAloudControl';

jest.mock('./speechStream');

const reader = {
  recordingStarted: jest.fn(),
  recordingEnded: jest.fn(),
  recordingStopped: jest.fn(),
  pageReadAloud: jest.fn(),
  stopSentence: jest.fn(),
};
const spoken = [{word: 'Yummy!', index: 0}];
const control = (page: ReadPage, isRecording: boolean) => (
  <>
    <ReadAloudControl bookId={1} page={page} reader={reader} isRecording={isRecording} isDubbing={false} />
    <OverlayHost />
  </>
);

test.each([
  ['no words', false, []],
  ['one word', true, spoken],
])('on a page with %s, a child can record itself: %s', (_, canRecord, words) => {
  render(control({number: 1, isLast: false, spoken: words}, false));
  expect(screen.queryAllByRole('button', {name: chain.iconLabels.record})).toHaveLength(canRecord ? 1 : 0);
});

test('a child is recorded only while it reads aloud, and not below a dialog', () => {
  const start = jest.spyOn(PageRecorder.prototype, 'start').mockResolvedValue();
  const [first, next] = [1, 2].map(number => ({number, isLast: false, spoken}));
  const {rerender} = render(control(first, false));
  expect(start).not.toHaveBeenCalled();
  rerender(control(first, true));
  expect(start.mock.calls).toEqual([[first, false]]);
  act(() => void Alert.show({content: ''}));
  rerender(control(next, true));
  expect(start).toHaveBeenCalledTimes(1);
});
