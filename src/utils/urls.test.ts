import {RESOURCE_URL} from '@/constants/config';
import {
  getParamsFromUrl,
  getQueryString,
  getStaticUrl,
  getUrlLastPathNameSegment,
  getWholeUrl,
  isLottieUri,
  spliceUrlParams,
} from './urls';

test.each([
  ['a value ends at its second "="', 'app://Page?a=1=2&b', {a: '1', b: undefined}],
  ['the last of equal names wins, and the hash stays', 'x?a=1&a=2#top', {a: '2#top'}],
  ['no query', 'x', {}],
  ['no address', undefined, {}],
])('parameters: %s', (_, url, params) => expect(getParamsFromUrl(url)).toEqual(params));

test('one parameter is found by its whole name, and keeps its "="', () => {
  const url = 'https://x.example/?userId=1&id=a=b#end';
  expect(getQueryString(url, 'id')).toBe('a=b');
  expect(getQueryString(url, 'Id')).toBe('');
});

test.each([
  ['x?a=1', 'x?a=1&b=2'],
  ['x', 'x?&b=2'],
  ['x?a=1&', 'x?a=1&b=2'],
])('adds to %s', (url, longer) => expect(spliceUrlParams(url, {b: 2, c: undefined, d: null})).toBe(longer));

test.each([
  ['a/b.png', `${RESOURCE_URL}/a/b.png`, `${RESOURCE_URL}/a/b.png`],
  ['/a/b.png', `${RESOURCE_URL}/a/b.png`, `${RESOURCE_URL}/a/b.png`],
  ['img/http-icon.png', `${RESOURCE_URL}/img/http-icon.png`, 'img/http-icon.png'],
  ['https://x.example/a.png', 'https://x.example/a.png', 'https://x.example/a.png'],
  ['blob:http://localhost/1', 'blob:http://localhost/1', 'blob:http://localhost/1'],
  ['', '', ''],
])('the resource %s', (path, whole, isStatic) => {
  expect(getWholeUrl(path)).toBe(whole);
  expect(getStaticUrl(path)).toBe(isStatic);
});

test('a query does not hide what a file is', () => {
  expect(getUrlLastPathNameSegment('https://x.example/a/b.json?from=c/d')).toBe('b.json');
  expect(isLottieUri('https://x.example/a/b.json?v=1.2')).toBe(true);
});
