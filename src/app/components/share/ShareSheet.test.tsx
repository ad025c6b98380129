import {act, fireEvent, render, screen} from '@testing-library/react';
import {createRef} from 'react';
import {View} from 'react-native';
import * as capture from '@/platform/capture';
import {ShareSheet} from './ShareSheet';
import * as weChat from './shareToWeChat';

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
  const share = () => act(async () => void fireEvent.click(screen.getByText('分享微信好友')));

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
