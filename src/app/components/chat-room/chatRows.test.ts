import {CHAT_TYPES} from '@/constants/chat';
import type {ChatMessageRecord} from '@/models/message/messageRecords';
import {toRows} from './chatRows';

const at = (time: string, more: Partial<ChatMessageRecord> = {}): ChatMessageRecord => ({
  id: time,
  subType: CHAT_TYPES.TEXT,
  body: 'Hello',
  createdAt: `2026-12-20T${time}Z`,
  ...more,
});

test('the time stands above the oldest message and above those that follow after more than five whole minutes', () => {
  const joined = at('09:20:00', {subType: CHAT_TYPES.CHANNEL_JOIN});
  const rows = toRows([at('09:11:59'), at('09:06:00'), at('09:00:00'), joined], [], []);
  expect(rows.map(({message, showTime}) => [message.id, showTime])).toEqual([
    ['09:11:59', false],
    ['09:06:00', true],
    ['09:00:00', true],
  ]);
});

test('a message of the parent is on its way, has failed or has arrived', () => {
  const own = ['sending', 'failed', 'arrived'].map(requestId => at('09:00:00', {requestId}));
  const rows = toRows([...own, at('09:00:00')], ['sending'], ['failed']);
  expect(rows.map(({sendStatus}) => sendStatus)).toEqual(['sending', 'failed', 'success', 'success']);
});
