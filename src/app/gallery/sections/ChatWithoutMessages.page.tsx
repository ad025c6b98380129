import {ChatRoom} from '@/app/components/chat-room/ChatRoom';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {Toast} from '@/app/components/kit/toast/Toast';
import {useText} from '@/localization/catalogue';

const ignore = () => undefined;

export const ChatWithoutMessages = () => (
  <BasePage showContent navBarProps={{title: useText().message.customerServiceChat}}>
    <ChatRoom
      messages={[]}
      sendMessage={({subType}) => Toast.show(subType)}
      onPullToRefresh={ignore}
      onReconnect={ignore}
      hasMore={false}
      userInfo={{}}
      handlePressWebLink={ignore}
      sendingMessages={[]}
    />
  </BasePage>
);
