import {render, screen} from '@testing-library/react';
import BookOpen from 'lucide-react-native/icons/book-open';
import {PracticeTile} from './PracticeTile';

jest.mock('lucide-react-native/icons/circle-check', () => ({__esModule: true, default: () => ' with a tick'}));
jest.mock('lucide-react-native/icons/lock', () => ({__esModule: true, default: () => ' with a lock'}));

test.each([
  ['open', '预习', '预习'],
  ['done', '预习, 已完成', '预习 with a tick'],
  ['locked', '预习, 未解锁', '预习 with a lock'],
  ['later', '预习, 未解锁', '预习'],
] as const)('a child sees and hears whether an exercise is %s', (state, name, look) => {
  render(<PracticeTile icon={BookOpen} title="预习" state={state} onPress={() => undefined} />);
  expect(screen.getByRole('button', {name}).textContent).toBe(look);
});
