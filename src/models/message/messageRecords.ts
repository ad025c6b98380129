import type {CHAT_TYPES} from '@/constants/chat';

/** A file on the phone that goes out as a message, as pickers and recorders give it. */
export type ChatFile = {uri: string; type?: string; path?: string; fileName?: string; filename?: string};

/** What a parent sends. */
export type OutgoingChatMessage = {subType: CHAT_TYPES; body: string | ChatFile; requestId: string};

export type ChatMessageRecord = {
  /** The service's own id. A message without one is the app's copy, which the service has not confirmed. */
  id?: string | number;
  /** The app's id of a message that the parent sent. */
  requestId?: string;
  subType: CHAT_TYPES;
  /** A text, the address of a file, or in the app's copy the file itself. */
  body: string | ChatFile;
  /** An ISO 8601 text. */
  createdAt: string;
  /** The parent's own, from whichever device. */
  messageFromCustomer?: boolean;
  /** In the app's copy only. */
  user?: {headImgUrl?: string; id?: number; nickname?: string};
};

/** A message as the service sends it. */
export type ReceivedChatMessage = Omit<ChatMessageRecord, 'body'> & {body?: ChatMessageRecord['body'] | null};

/** Something that the service has told the parent. */
export type NoticeRecord = {
  id: number;
  title: string;
  body?: string;
  /** In unix seconds. */
  notifyAt?: number | null;
  /** The link that a tap follows. */
  action?: string | null;
  /** Names in system notices what the link leads to. */
  actionTitle?: string | null;
  /** An address or a path on the resource host; benefits have one. */
  image?: string | null;
};
