import {picker} from '@/platform/picker';
import type {PickerAnswer} from '@/platform/picker.types';
import {launchImageLibraryCompat} from './imagePicker';

test.each<[string, PickerAnswer, object]>([
  [
    'a photo has an address and a plain path',
    {asset: {uri: 'file:///data/x.jpg', width: 4}},
    {didCancel: false, uri: 'file:///data/x.jpg', path: '/data/x.jpg', origURL: 'file:///data/x.jpg', width: 4},
  ],
  ['closed without a choice', {isCancelled: true}, {didCancel: true}],
  ['a failure without a code', {}, {didCancel: false, error: 'unknown', errorMessage: ''}],
])('%s', async (_, answer, result) => {
  jest.spyOn(picker, 'openLibrary').mockResolvedValue(answer);
  const onPicked = jest.fn();
  await launchImageLibraryCompat({noData: true}, onPicked);
  expect(onPicked.mock.calls).toEqual([[result]]);
});
