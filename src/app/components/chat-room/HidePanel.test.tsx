import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {device} from '@/platform/device';
import {picker} from '@/platform/picker';
import {OverlayHost} from '../kit/overlay/overlays';
import {HidePanel} from './HidePanel';

afterEach(() => Object.assign(device, {isIos: false}));

test('on an iPhone, a photo from the album is sent once the parent has seen and confirmed it', async () => {
  Object.assign(device, {isIos: true});
  const photo = {uri: 'file:///frog.jpg', type: 'image/jpeg'};
  jest.spyOn(picker, 'openLibrary').mockResolvedValue({asset: photo} as never);
  const send = jest.fn();
  render(
    <>
      <HidePanel visible sendMessage={send} />
      <OverlayHost />
    </>,
  );
  fireEvent.click(screen.getByText(chain.systemPermission.photoTitle));
  fireEvent.click(await screen.findByText(chain.message.imageType));
  const confirm = await screen.findByText(chain.common.confirm);
  expect(send).not.toHaveBeenCalled();
  fireEvent.click(confirm);
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  expect(send.mock.lastCall[0].body).toMatchObject(photo);
});
