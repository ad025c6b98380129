import {act, fireEvent, render, screen} from '@testing-library/react';
import {showImagePicker} from '@/app/components/answers/imagePicker';
import {Alert} from '@/app/components/kit/alert/Alert';
import {ImageUploadSection} from './ImageUploadSection';
import {VideoUploadSection} from './VideoUploadSection';

jest.mock('@/app/components/answers/imagePicker', () => ({showImagePicker: jest.fn()}));

const film = {uri: 'file:///film.mp4', path: '/film.mp4', fileSize: 9};

test.each([
  ['a photo becomes the answer', ImageUploadSection, {...film, type: 'image/png'}, ['image/png'], 0],
  ['a film becomes the answer', VideoUploadSection, film, ['video/mp4'], 0],
  ['a child that changes its mind answers nothing, by photo', ImageUploadSection, {didCancel: true}, [], 0],
  ['a child that changes its mind answers nothing, by film', VideoUploadSection, {didCancel: true}, [], 0],
  ['a family is told why a film can’t be chosen', VideoUploadSection, {error: 'Too long'}, [], 1],
])('%s', async (_, Section, picked, types, alerts) => {
  jest.mocked(showImagePicker).mockImplementation(onPicked => {
    void onPicked(picked as never);
    return {} as never;
  });
  const alert = jest.spyOn(Alert, 'show').mockClear().mockImplementation();
  const onPicked = jest.fn();
  render(<Section isCommented={false} onPicked={onPicked} />);
  await act(async () => fireEvent.click(screen.getByRole('button')));
  expect(onPicked.mock.calls.map(([{type}]) => type)).toEqual(types);
  expect(alert).toHaveBeenCalledTimes(alerts);
});
