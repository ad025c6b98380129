import {fireEvent, render, screen, waitFor} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {device} from '@/platform/device';
import {picker} from '@/platform/picker';
import type {PickerOptions} from '@/platform/picker.types';
import {OverlayHost} from '../kit/overlay/overlays';
import {HidePanel} from './HidePanel';

afterEach(() => Object.assign(device, {isIos: false}));

const {imageType: PHOTO, videoType: FILM} = chain.message;
const {photoTitle: ALBUM, cameraTitle: CAMERA} = chain.systemPermission;

test.each([
  [ALBUM, PHOTO, {subType: 'image', body: {uri: 'album photo'}}],
  [ALBUM, FILM, {subType: 'video', body: {uri: 'album video', type: 'video/mp4'}}],
  [CAMERA, PHOTO, {subType: 'image', body: {uri: 'camera photo'}}],
  [CAMERA, FILM, {subType: 'video', body: {uri: 'camera video', type: 'video/mp4'}}],
])('on an Android phone, a parent sends by "%s" a "%s"', async (source, kind, message) => {
  const pick = (place: string) => async (options: PickerOptions) =>
    ({asset: {uri: `${place} ${options.mediaType}`}}) as never;
  jest.spyOn(picker, 'openLibrary').mockImplementation(pick('album'));
  jest.spyOn(picker, 'openCamera').mockImplementation(pick('camera'));
  const send = jest.fn();
  render(
    <>
      <HidePanel visible sendMessage={send} />
      <OverlayHost />
    </>,
  );
  fireEvent.click(screen.getByText(source));
  fireEvent.click(await screen.findByText(kind));
  await waitFor(() => expect(send.mock.calls).toMatchObject([[message]]));
});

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
