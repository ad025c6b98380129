import {act, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {iconLabel} from '@/app/components/kit/icon/iconLabels';
import {MineHeader} from './MineHeader';

/** The service's kinds of notices. */
const [SYSTEM, WELFARE] = [3, 4];

test.each([
  ['an answer of the customer service', 1, 0, 0],
  ['a notice', 0, 1, 0],
  ['an offer', 0, 0, 1],
  ['nothing new', 0, 0, 0],
])('the bell tells a parent of %s', async (_, chat, system, welfare) => {
  const targets = [
    {target: SYSTEM, unread: system},
    {target: WELFARE, unread: welfare},
  ];
  serve({'POST /channels/unreadCount': {unread: chat}, 'GET /messages/summary': {targets}});
  signIn();
  render(<MineHeader />);
  await act(async () => undefined);
  expect(screen.queryByLabelText(new RegExp(iconLabel('unread'))) !== null).toBe(chat + system + welfare > 0);
});
