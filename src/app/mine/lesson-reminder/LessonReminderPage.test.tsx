import {act, fireEvent, render, screen} from '@testing-library/react';
import {offline, serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {iconLabel} from '@/app/components/kit/icon/iconLabels';
import {Toast} from '@/app/components/kit/toast/Toast';
import {setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {tokenModel} from '@/models/passport/tokenModel';
import {LessonReminderPage} from './LessonReminderPage';

const mockBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockBack})}));
const mockCalendar = {minutes: 60, isChanged: false, choose: jest.fn()};
jest.mock('./useCalendarChoice', () => ({useCalendarChoice: () => mockCalendar}));

/** The service's kinds of reminders. */
const [NONE, MESSAGE, CALL] = [0, 1, 2];
/** Phones have stored this for a calendar that doesn't remind. */
const OFF = -1;
const {calendar, others, message, phone, messageTips, phoneTips} = chain.reminder;

/** Opens the page of a family that gets messages, and returns what it saves. `answer` is the service's reply to that. */
async function open(answer: object = {}) {
  const saved: unknown[] = [];
  serve({
    'GET /s/user': {id: 7},
    'GET /s/reminders': {type: MESSAGE},
    'PUT /s/reminders': ({body}) => {
      saved.push(body);
      return answer;
    },
  });
  setCountryByKey('CN');
  signIn();
  render(<LessonReminderPage />);
  await screen.findByText(messageTips);
  return saved;
}

test('a parent reads how the service reminds of a late child, and can change it', async () => {
  const saved = await open();
  fireEvent.click(screen.getByRole('radio', {name: phone}));
  await screen.findByText(phoneTips);
  // The chosen kind has a tick.
  expect(screen.getByRole('radio', {name: phone, checked: true}).querySelector('svg')).not.toBeNull();
  expect(screen.getByRole('radio', {name: message, checked: false}).querySelector('svg')).toBeNull();
  expect(saved).toEqual([{type: CALL}]);
  await act(async () => tokenModel.clearRefreshInterval());
});

test.each([
  ['are saved', {}, {icon: 'success', type: NONE, isLater: true}],
  ['can’t be saved', offline, {icon: 'fail', type: MESSAGE, isLater: false}],
])('a parent turns the reminders off, is told that they %s, and leaves', async (_, answer, {icon, type, isLater}) => {
  jest.useFakeTimers();
  mockBack.mockClear();
  const toast = jest.spyOn(Toast, 'showIcon').mockClear().mockImplementation();
  const saved = await open(answer);
  fireEvent.click(screen.getByRole('switch', {name: calendar, checked: true}));
  expect(mockCalendar.choose).toHaveBeenLastCalledWith(OFF);
  await act(async () => void fireEvent.click(screen.getByRole('switch', {name: others, checked: true})));
  expect(saved).toEqual([{type: NONE}]);
  screen.getByRole('switch', {name: others, checked: type !== NONE});

  fireEvent.click(screen.getByRole('button', {name: iconLabel('back')}));
  expect(toast.mock.calls.map(([, shown]) => shown)).toEqual([icon]);
  expect(mockBack).toHaveBeenCalledTimes(isLater ? 0 : 1);
  await act(async () => jest.advanceTimersByTimeAsync(1000));
  expect(mockBack).toHaveBeenCalledTimes(1);
  await act(async () => tokenModel.clearRefreshInterval());
  jest.useRealTimers();
});
