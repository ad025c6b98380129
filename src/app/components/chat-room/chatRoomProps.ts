import type {Immutable} from 'immer';
import type {ChatMessageRecord, OutgoingChatMessage} from '@/models/message/records';
import type {UserRecord} from '@/models/user/userModel';

export type ChatRoomProps = {
  /** The newest first. */
  messages: readonly Immutable<ChatMessageRecord>[];
  /** Also sends a failed message once more, under its own `requestId`. */
  sendMessage: (message: OutgoingChatMessage) => void;
  /** Loads older messages. */
  onPullToRefresh: () => void;
  hasMore: boolean;
  userInfo: Immutable<UserRecord>;
  handlePressWebLink: (url: string) => void;
  /** The `requestId` of each message that is on its way. */
  sendingMessages: readonly string[];
  /** And of each that did not arrive. */
  failedMessages: readonly string[];
};
