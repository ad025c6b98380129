import dayjs from 'dayjs';
import {SPOKEN_TYPES} from '@/constants/chat';
import {deletePrefix} from '@/models/message/chatMessages';
import type {ChatMessageRecord} from '@/models/message/messageRecords';

export enum CHAT_MESSAGE_STATUS {
  SENDING = 'sending',
  SUCCESS = 'success',
  FAILED = 'failed',
}

/** A message with what the list shows beside it. */
export type ChatRow = {message: ChatMessageRecord; showTime: boolean; sendStatus: CHAT_MESSAGE_STATUS};

/** Between messages that are further apart the list shows the time. */
const TALK_MINUTES = 5;

/** The key of a message's row: the same before and after the service has given the message an id. */
export const keyOf = ({requestId, id}: ChatMessageRecord) => String(requestId ?? id);

/** The id of a message's row in the page of a browser. */
export const rowId = ({message}: Pick<ChatRow, 'message'>) => `message-${keyOf(message)}`;

/** Where the picture, sound or video of a message lies: on the resource host, or still on this phone. */
export const fileOfMessage = ({body}: ChatMessageRecord) => (typeof body === 'string' ? deletePrefix(body) : body.uri);

export function toRows(
  messages: readonly ChatMessageRecord[],
  sendingMessages: readonly string[],
  failedMessages: readonly string[],
): ChatRow[] {
  const statusOf = ({requestId = ''}: ChatMessageRecord) => {
    if (failedMessages.includes(requestId)) return CHAT_MESSAGE_STATUS.FAILED;
    return sendingMessages.includes(requestId) ? CHAT_MESSAGE_STATUS.SENDING : CHAT_MESSAGE_STATUS.SUCCESS;
  };
  return messages
    .filter(({subType}) => SPOKEN_TYPES.includes(subType))
    .map((message, index, shown) => {
      const older = shown.at(index + 1);
      const showTime = !older || dayjs(message.createdAt).diff(older.createdAt, 'minute') > TALK_MINUTES;
      return {message, showTime, sendStatus: statusOf(message)};
    });
}
