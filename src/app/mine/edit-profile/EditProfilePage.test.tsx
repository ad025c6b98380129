import {act, fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {signIn} from '@test/signIn';
import {Picker} from '@/app/components/kit/picker/Picker';
import {Toast} from '@/app/components/kit/toast/Toast';
import {setCountryByKey} from '@/constants/countries';
import {chain} from '@/localization/catalogue';
import {EditProfilePage} from './EditProfilePage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: jest.fn()})}));
jest.mock('@/app/navigation/useLeaveGuard', () => ({useLeaveGuard: () => jest.fn()}));

test('a parent in China corrects the names and the birthday of a child, and is told what is still missing', async () => {
  setCountryByKey('CN');
  const saved: unknown[] = [];
  const child = {id: 7, localNickname: '小雨', nickname: 'Rain', birthday: '2018-03-14', gender: 2};
  serve({
    'GET /s/user': child,
    'PUT /s/user': ({body}) => {
      saved.push(body);
      return {};
    },
  });
  signIn();
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  jest
    .spyOn(Picker, 'show')
    .mockImplementation(({onPickerConfirm}) => onPickerConfirm!([2019, 4, 5] as never) as never);
  render(<EditProfilePage />);
  const {localNickname, nickname, birthDate, nicknameNoError} = chain.profile;
  const write = (field: string, value: string) => fireEvent.change(screen.getByLabelText(field), {target: {value}});
  const save = () => act(async () => void fireEvent.click(screen.getByText(chain.common.save)));

  await screen.findByLabelText(localNickname);
  write(localNickname, '小树');
  write(nickname, '');
  fireEvent.click(screen.getByRole('button', {name: `${birthDate} 2018-03-14`}));
  await save();
  expect([toast.mock.calls, saved]).toEqual([[[nicknameNoError]], []]);
  write(nickname, 'Tree');
  await save();
  expect(saved).toEqual([{localNickname: '小树', nickname: 'Tree', birthday: '2019-04-05', gender: 2}]);
});
