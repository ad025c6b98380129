import {useRef, useState} from 'react';
import {ChatRoom} from '@/app/components/chat-room/ChatRoom';
import {GENDER_GIRL} from '@/app/components/family/avatar/Avatar';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Toast} from '@/app/components/kit/toast/Toast';
import {QUESTION_STATIC_PAGE} from '@/app/components/sign-in/agreement-and-policy/staticPages';
import {CHAT_TYPES} from '@/constants/chat';
import {RESOURCE_URL} from '@/constants/config';
import {useText} from '@/localization/catalogue';
import type {ChatMessageRecord, OutgoingChatMessage} from '@/models/message/messageRecords';
import {deviceMs} from '@/utils/clock';

const ago = (minutes: number) => new Date(deviceMs() - minutes * 60_000).toISOString();
const DAY = 24 * 60;

const staff = (subType: CHAT_TYPES, body: string, minutes: number): ChatMessageRecord => ({
  id: `${subType}-${minutes}`,
  subType,
  body,
  createdAt: ago(minutes),
});
const own = (...message: Parameters<typeof staff>) => ({...staff(...message), messageFromCustomer: true});

const failed = {...own(CHAT_TYPES.TEXT, 'Is there a class on Friday?', 1), id: undefined, requestId: 'failed'};

const talk = (): ChatMessageRecord[] => [
  failed,
  own(CHAT_TYPES.TEXT, '太好了，谢谢！:blush:', 2),
  staff(CHAT_TYPES.TEXT, `@Emma: 可以的！改约方法在这里： ${QUESTION_STATIC_PAGE}`, 3),
  staff(CHAT_TYPES.AUDIO, `${RESOURCE_URL}/sounds/a-duck.mp3`, 4),
  own(CHAT_TYPES.VIDEO, `${RESOURCE_URL}/videos/duck-song.webm`, 5),
  own(CHAT_TYPES.IMAGE, `${RESOURCE_URL}/book-pages/pip-1.svg`, 6),
  staff(CHAT_TYPES.IMAGE, `${RESOURCE_URL}/missing.svg`, 7),
  own(CHAT_TYPES.TEXT, 'Can we move our class on Thursday to the weekend, in the morning if possible?', DAY),
  staff(CHAT_TYPES.TEXT, '您好，我是澜朵客服，请问有什么可以帮您？', DAY + 1),
];
const older = () =>
  Array.from({length: 20}, (_, index) => staff(CHAT_TYPES.TEXT, `Message ${20 - index}`, (index + 3) * DAY));

/** What is sent arrives after two seconds; a text that says "fail" arrives only at the second try. */
export function Chat() {
  const text = useText();
  const [messages, setMessages] = useState(talk);
  const [sending, setSending] = useState<string[]>([]);
  const [failures, setFailures] = useState([failed.requestId]);
  const isLoading = useRef(false);
  const [hasMore, setMore] = useState(true);

  const send = (message: OutgoingChatMessage) => {
    const {requestId, body} = message;
    const isAgain = messages.some(other => other.requestId === requestId);
    if (!isAgain) setMessages(all => [{...message, createdAt: ago(0), messageFromCustomer: true}, ...all]);
    setFailures(ids => ids.filter(id => id !== requestId));
    setSending(ids => [...ids, requestId]);
    setTimeout(() => {
      setSending(ids => ids.filter(id => id !== requestId));
      if (!isAgain && body === 'fail') setFailures(ids => [...ids, requestId]);
    }, 2000);
  };
  const loadOlder = () => {
    if (isLoading.current) return;
    isLoading.current = true;
    setTimeout(() => {
      setMessages(all => [...all, ...older()]);
      setMore(false);
    }, 1500);
  };
  return (
    <BasePage showContent navBarProps={{title: text.message.customerServiceChat}}>
      <ChatRoom
        messages={messages}
        sendMessage={send}
        onPullToRefresh={loadOlder}
        onReconnect={loadOlder}
        hasMore={hasMore}
        userInfo={{gender: GENDER_GIRL}}
        handlePressWebLink={url => Toast.show(url)}
        sendingMessages={sending}
        failedMessages={failures}
      />
    </BasePage>
  );
}
