import {act, fireEvent, render, screen} from '@testing-library/react';
import {createRef} from 'react';
import {View} from 'react-native';
import * as capture from '@/platform/capture';
import {ShareSheet} from './ShareSheet';
import {Toast} from '../kit/toast/Toast';
import * as weChat from './shareToWeChat';

const share = (button = '分享微信好友') => act(async () => void fireEvent.click(screen.getByText(button)));

test('a parent who closes the sheet while the picture is being drawn shares nothing', async () => {
  const drawn: ((uri: string) => void)[] = [];
  jest.spyOn(capture, 'captureView').mockImplementation(() => new Promise(resolve => drawn.push(resolve)));
  const send = jest.spyOn(weChat, 'shareToWeChat').mockResolvedValue(undefined);
  const captured = createRef<View>();
  const open = () =>
    render(
      <ShareSheet
        isDrawn
        card={undefined}
        captured={captured}
        posterHeight={400}
        poster={() => <View ref={captured} />}
        onHide={() => undefined}
      />,
    );

  const first = open();
  await share();
  first.unmount();
  await act(async () => drawn[0]!('poster.png'));
  expect(send).not.toHaveBeenCalled();

  open();
  await share();
  await act(async () => drawn[1]!('poster.png'));
  expect(send).toHaveBeenCalledTimes(1);
});

test('the page learns how a share has ended, since some are rewarded', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(capture, 'captureView').mockResolvedValue('poster.png');
  const tell = jest.spyOn(Toast, 'show').mockImplementation();
  jest.spyOn(weChat, 'shareToWeChat').mockRejectedValueOnce(new Error('已取消分享')).mockResolvedValue(undefined);
  const captured = createRef<View>();
  const ends: unknown[] = [];
  render(
    <ShareSheet
      isDrawn
      card="frog"
      captured={captured}
      posterHeight={400}
      poster={() => <View ref={captured} />}
      onHide={() => ends.push('closed')}
      successCallback={(...shared) => ends.push(shared)}
      failCallback={() => ends.push('failed')}
      cancelCallback={hasShared => ends.push(hasShared)}
    />,
  );
  const cancel = () => fireEvent.click(screen.getByText('取消'));
  cancel();
  expect(ends.splice(0)).toEqual(['closed', false]);
  await share();
  expect([ends.splice(0), tell.mock.calls]).toEqual([['failed'], [['已取消分享']]]);
  cancel();
  expect(ends.splice(0)).toEqual(['closed', true]);
  await share();
  await share('分享朋友圈');
  // Scene 0 is a chat, 1 the parent's timeline.
  expect(ends).toEqual(['closed', [0, 'frog'], 'closed', [1, 'frog']]);
});
