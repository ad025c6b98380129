import {useText} from '@/localization/catalogue';
import {BasePage} from '../../base-page/BasePage';
import {ChatRoom} from '../../chat-room/ChatRoom';
import {Toast} from '../../toast/Toast';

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
