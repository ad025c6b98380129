import {render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {ReadAloudControl} from './ReadAloudControl';

test.each([
  ['no words', false, []],
  ['one word', true, [{word: 'Yummy!', index: 0}]],
])('on a page with %s, a child can record itself: %s', (_, canRecord, spoken) => {
  const reader = {
    recordingStarted: jest.fn(),
    recordingEnded: jest.fn(),
    recordingStopped: jest.fn(),
    pageReadAloud: jest.fn(),
    stopSentence: jest.fn(),
  };
  const page = {number: 1, isLast: false, spoken};
  render(<ReadAloudControl bookId={1} page={page} reader={reader} isRecording={false} isDubbing={false} />);
  expect(screen.queryAllByRole('button', {name: chain.iconLabels.record})).toHaveLength(canRecord ? 1 : 0);
});
