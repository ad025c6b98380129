import {act, fireEvent, render, screen} from '@testing-library/react';
import {signIn} from '@test/signIn';
import * as navigation from '@/app/navigation/navigate';
import {setLanguage} from '@/localization/language';
import * as transport from '@/models/core/transport';
import {UserInfoCard} from './UserInfoCard';

const replies: Record<string, unknown> = {'/s/user/sub/list': [{id: 7}]};
jest.spyOn(transport, 'exchange').mockImplementation(async ({url}) => {
  const body = replies[new URL(url).pathname.replace(/^.*(?=\/s\/)/, '')];
  return {kind: 'reply', status: body ? 200 : 500, body};
});

const navigate = jest.spyOn(navigation, 'navigate').mockResolvedValue();

beforeAll(() => setLanguage('en'));

test('the card of a guest leads to the sign-in', async () => {
  render(<UserInfoCard />);
  fireEvent.click(await screen.findByRole('button'));
  expect(navigate.mock.calls).toEqual([['LoginPage']]);
});

test('if the child could not be loaded, its card offers only to try again', async () => {
  signIn();
  render(<UserInfoCard />);
  const retry = await screen.findByText('Network error. Please try again.');
  expect(screen.queryByText(/profile/i)).toBeNull();
  replies['/s/user'] = {id: 7, nickname: 'Rain'};
  await act(async () => void fireEvent.click(retry));
  fireEvent.click(await screen.findByText('Rain'));
  expect(navigate).toHaveBeenLastCalledWith('EditProfilePage');
  expect(screen.getByText('Add Profile')).toBeTruthy();
});
