import {act, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {chain} from '@/localization/catalogue';
import {customerServiceChatModel} from '@/models/message/customerServiceChatModel';
import {CustomerServiceChatPage} from './CustomerServiceChatPage';

const mockChat = {child: {id: 1}, fetchState: {}};
jest.mock('../useCustomerServiceChat', () => ({useCustomerServiceChat: () => mockChat}));
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test.each([
  ['has no messages', {total: 0, list: []}, 1],
  ['could not be loaded', offline, 0],
])('a parent is greeted only in an empty chat: one that %s', async (_, history, greetings) => {
  serve({'POST /channels/history': history, 'POST /channels/read': {}});
  customerServiceChatModel.enterChannel('family');
  await customerServiceChatModel.fetchCustomerServiceChatHistory('family', 0, 1).catch(() => undefined);
  await act(async () => void render(<CustomerServiceChatPage />));
  expect(screen.queryAllByText(chain.message.channelConnectTips)).toHaveLength(greetings);
});
