import {act, render} from '@testing-library/react';
import {files} from '@/platform/files';
import {LottieView} from './LottieView';

test.each([
  ['is damaged', '{"w": 9,'],
  ['has no size', '{"v": "5.7.4"}'],
])('a picture is shown if its animation %s', async (_, text) => {
  jest.spyOn(files, 'readText').mockResolvedValue(text);
  const {container} = render(<LottieView lottieSource="moving/pig.json" imageSource="/moving/pig.svg" />);
  await act(async () => undefined);
  expect(container.querySelector('img')?.src).toMatch(/pig\.svg$/);
});
