import {render, screen} from '@testing-library/react';
import {device} from '@/platform/device';
import {BlankSentence} from './BlankSentence';

afterEach(() => jest.restoreAllMocks());

test('a screen reader says where the gaps are, also on a phone, which reads a text as a whole', () => {
  const {rerender} = render(<BlankSentence sentence="I like ___ elephant." />);
  screen.getByRole('img', {name: 'blank'});
  jest.replaceProperty(device, 'isBrowser', false);
  rerender(<BlankSentence sentence="Yes, ___ like ___." />);
  screen.getByLabelText('Yes, blank like blank.');
  expect(screen.queryByRole('img')).toBeNull();
});
