import {act, render} from '@testing-library/react';
import * as screens from '@/utils/screen';
import {GiftPictures} from './GiftPictures';

test('a family sees all pictures of a gift in their order, but one that can’t be read', async () => {
  jest.spyOn(screens, 'getImageSize').mockImplementation(async uri => {
    if (uri.includes('broken')) throw new Error('404');
    return {width: 900, height: 600};
  });
  const pictures = ['last', 'broken', 'first'].map((name, index) => ({
    id: index,
    giftId: 7,
    uri: `/${name}.png`,
    uriSign: `/${name}.png`,
    sequence: 3 - index,
  }));
  const {container} = render(<GiftPictures pictures={pictures} />);
  await act(async () => undefined);
  const shown = [...container.querySelectorAll('img')].map(({src}) => src.match(/(first|last|broken)\.png/)?.[1]);
  expect(shown.filter(Boolean)).toEqual(['first', 'last']);
});
