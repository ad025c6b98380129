import {act, renderHook} from '@testing-library/react';
import {useReaderSettings} from './readerSettings';

test('a page is read out before the child reads it, until the family changes this for all its books', () => {
  const book = renderHook(useReaderSettings);
  expect(book.result.current.settings.isNarratorOff).toBe(false);
  act(() => book.result.current.change('isNarratorOff', true));
  const {settings} = renderHook(useReaderSettings).result.current;
  expect([book.result.current.settings, settings.isNarratorOff]).toEqual([settings, true]);
});
