import {render} from '@testing-library/react';
import type {ComponentType} from 'react';
import {CapturedContext} from './captured';
import type {PictureProps} from './picture.types';

type Shown = {onLoad?: (event: object) => void; onError?: (event: object) => void};
let mockShown: Shown;
const mockImage = (props: Shown) => {
  mockShown = props;
  return null;
};
jest.mock('react-native-web/dist/exports/Image', () => (props: Shown) => <span data-copied>{mockImage(props)}</span>);
jest.mock('expo-image', () => ({Image: mockImage}));
jest.mock('./Photo', () => jest.requireActual('./Photo.tsx'));

const size = {width: 3, height: 2};
test.each([
  ['a photo that a child edits', 'Photo', {nativeEvent: {source: size}}],
  ['a picture', 'Picture', {source: size}],
])('on a phone, the app learns the size of %s that has loaded, and that one can’t be read', (_, name, event) => {
  const {[name]: Shows} = jest.requireActual<Record<string, ComponentType<PictureProps>>>(`./${name}.tsx`);
  const reports: unknown[] = [];
  render(
    <Shows
      source={{uri: 'file:///a.jpg'}}
      onLoad={own => reports.push(own)}
      onError={() => reports.push('unreadable')}
    />,
  );
  mockShown.onLoad!(event);
  mockShown.onError!({});
  expect(reports).toEqual([size, 'unreadable']);

  // An error in such a report would end the app.
  render(<Shows source={{uri: 'file:///a.jpg'}} />);
  mockShown.onLoad?.(event);
  mockShown.onError?.({});
});

test.each([
  ['a photo', 'https://x.example/photo.jpg', true],
  // Only the other kind of view can show it.
  ['a drawing', 'https://x.example/mascot.svg', false],
])('a poster that a phone shares is drawn so that %s can be copied: %s', (_, uri, isCopied) => {
  const {Picture} = jest.requireActual<{Picture: ComponentType<PictureProps>}>('./Picture.tsx');
  const poster = render(
    <CapturedContext value>
      <Picture source={{uri}} />
    </CapturedContext>,
  );
  expect(poster.container.querySelector('[data-copied]') !== null).toBe(isCopied);
});
