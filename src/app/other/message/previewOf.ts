import type {Immutable} from 'immer';
import {CHAT_TYPES} from '@/constants/chat';
import {chain} from '@/localization/catalogue';
import {deletePrefix} from '@/models/message/chatMessages';
import type {ChatMessageRecord} from '@/models/message/messageRecords';
import {toEmoji} from '@/utils/emoji';

/** A chat message in one line. */
export function previewOf(message?: Immutable<ChatMessageRecord>) {
  const {imageType, soundType, videoType} = chain.message;
  switch (message?.subType) {
    case CHAT_TYPES.TEXT:
      return toEmoji(deletePrefix(String(message.body)));
    case CHAT_TYPES.IMAGE:
      return `[${imageType}]`;
    case CHAT_TYPES.AUDIO:
      return `[${soundType}]`;
    case CHAT_TYPES.VIDEO:
      return `[${videoType}]`;
    default:
      return undefined;
  }
}
