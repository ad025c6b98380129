import {Dimensions} from 'react-native';
import {device} from '@/platform/device';
import {getCoverWindowSize, getSafeAreaBottom, getViewPosition} from './screen';

afterEach(() => Object.assign(device, {isIos: false}));

test.each([
  ['iPhone10,1', 0],
  ['iPhone10,3', 30],
  ['iPhone14,2', 30],
])('room below the page on an %s', (modelId, room) => {
  Object.assign(device, {isIos: true, modelId});
  expect(getSafeAreaBottom(10)).toBe(room);
  Object.assign(device, {isIos: false});
  expect(getSafeAreaBottom(10)).toBe(0);
});

test('a design covers a wide window by its width and a high one by its height', () => {
  const cover = (width: number, height: number) => {
    jest.spyOn(Dimensions, 'get').mockReturnValue({width, height, scale: 1, fontScale: 1});
    return getCoverWindowSize(800, 400);
  };
  expect(cover(1600, 400)).toEqual({width: 1600, height: 800});
  expect(cover(600, 800)).toEqual({width: 1200, height: 600});
});

test('the position and size of a removed view are zero', async () => {
  const nowhere = {width: 0, height: 0, pageX: 0, pageY: 0};
  expect(await getViewPosition(null)).toEqual(nowhere);
  expect(await getViewPosition({measure: () => undefined})).toEqual(nowhere);
  expect(await getViewPosition({measure: callback => callback(1, 2, 30, 40, 5, 6)})).toEqual({
    width: 30,
    height: 40,
    pageX: 5,
    pageY: 6,
  });
});
