import {chain} from '@/localization/catalogue';
import {changeSignIn} from '@/models/core/signIn';
import {uploadFileModel} from '@/models/upload/uploadFileModel';
import {userModel} from '@/models/user/userModel';
import * as picker from '../../answers/imagePicker';
import {pageWaits} from '../../kit/loading/Loading';
import {Toast} from '../../kit/toast/Toast';
import {uploadAvatar} from './uploadAvatar';

const photo = {didCancel: false, uri: 'blob:1', fileName: 'ann.png', type: 'image/png'};
const {uploadAvatarSuccess, uploadAvatarFail} = chain.profile;

test.each<[string, object, () => string, number, string[]]>([
  ['shows once it has arrived', photo, () => 'https://files/ann.png', 1, [uploadAvatarSuccess]],
  [
    'doesn’t become that of the sibling who has signed in since',
    photo,
    () => (changeSignIn(), 'https://files/ann.png'),
    0,
    [],
  ],
  ['stays as it was when the storage refuses the new one', photo, () => '', 0, [uploadAvatarFail]],
  ['stays as it was when no photo was chosen', {didCancel: true}, () => 'https://files/ann.png', 0, []],
  ['stays as it was when the album fails', {didCancel: false, error: 'x'}, () => '', 0, [uploadAvatarFail]],
])('a child’s picture %s', async (_, picked, upload, changes, words) => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(picker, 'showImagePicker').mockImplementation(onPicked => onPicked(picked as never) as never);
  const send = jest
    .spyOn(uploadFileModel, 'uploadFile')
    .mockReset()
    .mockImplementation(async () => upload());
  const change = jest
    .spyOn(userModel, 'updateAvatar')
    .mockReset()
    .mockResolvedValue({} as never);
  const toast = jest.spyOn(Toast, 'show').mockReset().mockImplementation();
  uploadAvatar();
  await new Promise(resolve => setTimeout(resolve));
  expect(send.mock.calls.map(([, file]) => file)).toEqual(
    picked === photo ? [{filename: 'ann.png', uri: 'blob:1', type: 'image/png'}] : [],
  );
  expect([change.mock.calls.length, toast.mock.calls.map(([text]) => text)]).toEqual([changes, words]);
  expect(pageWaits.getState().waits).toEqual([]);
});
