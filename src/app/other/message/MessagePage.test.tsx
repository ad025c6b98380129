import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {iconLabel} from '@/app/components/kit/icon/iconLabels';
import {chain} from '@/localization/catalogue';
import {customerServiceChatModel} from '@/models/message/customerServiceChatModel';
import {MessagePage} from './MessagePage';

const mockNavigate = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({navigate: mockNavigate})}));
// Loads the child's record at the second try.
const mockChat = {
  fetchState: {showNetError: true, onRetryFetchData: () => void (mockChat.fetchState.showNetError = false)},
};
jest.mock('./useCustomerServiceChat', () => ({useCustomerServiceChat: () => mockChat}));

/** The service's numbers for notices about classes, and for offers. */
const [SYSTEM, OFFERS] = [3, 4];

test('a parent sees what came last and what is unread, also if that could not be loaded at first', async () => {
  signIn();
  let isOffline = true;
  const titles: Record<string, string> = {[SYSTEM]: 'Class tomorrow', [OFFERS]: 'Ten little ducks'};
  const photo = {id: 'm1', subType: 'image', body: 'https://files/a.jpg', createdAt: '2026-01-05T10:00:00Z'};
  serve({
    'GET /s/messages': ({query}) =>
      isOffline ? offline : {page: 1, total: 1, pageSize: 6, results: [{id: 1, title: titles[String(query!.target)]}]},
    'GET /messages/summary': {targets: [{target: SYSTEM, unread: 2}]},
    'POST /channels/history': {total: 1, list: [photo]},
    'POST /channels/unreadCount': {unread: 3},
  });
  customerServiceChatModel.enterChannel('family');
  await customerServiceChatModel.fetchCustomerServiceChatHistory('family', 0, 1);
  await act(async () => void render(<MessagePage />));
  const retry = await screen.findByText(chain.common.netError);
  isOffline = false;
  await act(async () => void fireEvent.click(retry));
  await screen.findByText('Class tomorrow');
  const {imageType, customerServiceChat, systemNotification, tarvoWelfare} = chain.message;
  const open = (name: string, last: string) => {
    fireEvent.click(screen.getByRole('button', {name: new RegExp(`${name}.*${last}`)}));
    return mockNavigate.mock.lastCall![0];
  };
  expect([
    open(`${iconLabel('unread')}.*${customerServiceChat}`, imageType),
    open(`${iconLabel('unread')}.*${systemNotification}`, 'Class tomorrow'),
    open(`^${tarvoWelfare}`, 'Ten little ducks'),
  ]).toEqual(['CustomerServiceChatPage', 'SystemMessagePage', 'WelfareMessagePage']);
});
