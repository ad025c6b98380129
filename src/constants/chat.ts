/** What a chat message is. The last two only tell who comes and goes. */
export enum CHAT_TYPES {
  TEXT = 'text',
  IMAGE = 'image',
  AUDIO = 'voice',
  VIDEO = 'video',
  CHANNEL_JOIN = 'channel_join',
  CHANNEL_LEAVE = 'channel_leave',
}

/** What a talk consists of. */
export const SPOKEN_TYPES: readonly CHAT_TYPES[] = [
  CHAT_TYPES.TEXT,
  CHAT_TYPES.IMAGE,
  CHAT_TYPES.AUDIO,
  CHAT_TYPES.VIDEO,
];

/** Tells the customer service where a parent comes from. */
export enum CHAT_SOURCE {
  hmt = 'htm',
}

/** As the `type` of the chat's page: sends the text that the page was opened with. */
export const AUTO_SEND_MESSAGE = 'autoSendMessage';
