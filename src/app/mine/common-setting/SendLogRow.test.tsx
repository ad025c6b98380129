import {act, fireEvent, render, screen} from '@testing-library/react';
import {Alert} from '@/app/components/kit/alert/Alert';
import {BottomAlert} from '@/app/components/kit/bottom-alert/BottomAlert';
import {Toast} from '@/app/components/kit/toast/Toast';
import {userModel} from '@/models/user/userModel';
import {nativeModule} from '@/platform/native';
import {SendLogRow} from './SendLogRow';

jest.mock('@/platform/native');

test.each<[string, (() => Promise<number | boolean>) | undefined, string]>([
  ['0', async () => 0, 'success'],
  ['true', async () => true, 'success'],
  ['1', async () => 1, 'fail'],
  ['false', async () => false, 'fail'],
  ['a failure', () => Promise.reject(new Error('offline')), 'alert'],
  ['nothing, since the phone cannot send it', undefined, 'alert'],
])('the parent is told whether the log was sent, when the phone answers %s', async (_, UploadLog, outcome) => {
  const seen: string[] = [];
  const busy: boolean[] = [];
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(userModel, 'state', 'get').mockReturnValue({id: 10001});
  jest.mocked(nativeModule).mockReturnValue({UploadLog});
  jest.spyOn(BottomAlert, 'show').mockImplementation(({options}) => options[0].onPress?.() as never);
  jest.spyOn(Toast, 'showIcon').mockImplementation((_text, icon) => void seen.push(icon ?? '') as never);
  jest.spyOn(Alert, 'show').mockImplementation(() => void seen.push('alert') as never);

  render(<SendLogRow title="Send Log" checkLogin={false} onLoading={isBusy => busy.push(isBusy)} />);
  await act(async () => void fireEvent.click(screen.getByRole('button')));
  expect([seen, busy.at(-1) ?? false]).toEqual([[outcome], false]);
});
