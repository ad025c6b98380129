import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {LessonReminderPage} from './LessonReminderPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
jest.mock('./useCalendarChoice', () => ({useCalendarChoice: () => ({})}));

/** The service's kinds of reminders. */
const [MESSAGE, CALL] = [1, 2];
const {phone, messageTips, phoneTips} = chain.reminder;

test('a parent reads how the service reminds of a late child, and can change it', async () => {
  const saved: unknown[] = [];
  serve({
    'GET /s/user': {id: 7},
    'GET /s/reminders': {type: MESSAGE},
    'PUT /s/reminders': ({body}) => {
      saved.push(body);
      return {};
    },
  });
  setCountryByKey('CN');
  tokenModel.setToken({access_token: 'a', refresh_token: 'b', expires_in: 7200});
  render(<LessonReminderPage />);
  await screen.findByText(messageTips);
  fireEvent.click(screen.getByRole('radio', {name: phone}));
  await screen.findByText(phoneTips);
  screen.getByRole('radio', {name: phone, checked: true});
  expect(saved).toEqual([{type: CALL}]);
  await act(async () => tokenModel.clearRefreshInterval());
});
