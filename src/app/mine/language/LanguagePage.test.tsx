import {act, fireEvent, render, screen} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import {STORAGE_LANGUAGE} from '@/constants/storageKeys';
import {chain} from '@/localization/catalogue';
import * as language from '@/localization/language';
import {storage} from '@/utils/storage';
import {LanguagePage} from './LanguagePage';

const mockBack = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({goBack: mockBack})}));

test.each([
  ['kept', async () => undefined, true, () => chain.common.saveSuccess, 'en'],
  [
    'lost with the next start, since the phone is full',
    async () => undefined,
    false,
    () => chain.common.saveFail,
    undefined,
  ],
  [
    'not set, since its texts can’t be fetched',
    () => Promise.reject(new Error('offline')),
    true,
    () => chain.common.netError,
    undefined,
  ],
])('a parent is told if the chosen language is %s', async (_, setLanguage, hasRoom, told, stored) => {
  jest.useFakeTimers();
  mockBack.mockClear();
  storage.remove(STORAGE_LANGUAGE);
  const toast = jest.spyOn(Toast, 'show').mockClear().mockImplementation();
  jest.spyOn(language, 'setLanguage').mockImplementation(setLanguage as never);
  jest.spyOn(language, 'getWantedLanguage').mockReturnValue('en');
  const save = jest.spyOn(storage, 'save');
  if (!hasRoom) save.mockReturnValueOnce(false);
  render(<LanguagePage />);
  fireEvent.click(screen.getByRole('radio', {name: 'English'}));
  fireEvent.click(screen.getByText(chain.common.save));
  await act(async () => jest.advanceTimersByTimeAsync(1000));
  expect([toast.mock.calls, storage.load(STORAGE_LANGUAGE)]).toEqual([[[told()]], stored]);
  // The page stays open for another try if nothing has changed.
  const hasChanged = told() !== chain.common.netError;
  expect(mockBack).toHaveBeenCalledTimes(Number(hasChanged));
  jest.useRealTimers();
});
