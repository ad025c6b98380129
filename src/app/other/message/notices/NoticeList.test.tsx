import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import * as messageLinks from '@/app/components/links/messageLinks';
import {chain} from '@/localization/catalogue';
import {SystemMessagePage} from './SystemMessagePage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

test('a family that opens its notices by a link can sign in there', () => {
  render(<SystemMessagePage />);
  expect(screen.queryAllByRole('button', {name: chain.goLogin.buttonTitle})).toHaveLength(1);
});

test('a link opens the notices themselves, where a press follows that of a notice', async () => {
  const follow = jest.spyOn(messageLinks, 'onPressMessageTemplateItem').mockReturnValue();
  signIn();
  const notice = {id: 1, title: 'Class tomorrow', actionTitle: 'Prepare it', action: 'app://SchedulePage'};
  const read = jest.fn();
  serve({'GET /s/messages': {page: 1, total: 1, pageSize: 6, results: [notice]}, 'PUT /s/messages': read});
  await act(async () => void render(<SystemMessagePage initData />));
  fireEvent.click(screen.getByText('Prepare it'));
  expect([follow.mock.lastCall, read.mock.calls.length]).toEqual([[notice.action], 1]);
});
