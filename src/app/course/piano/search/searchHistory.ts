import {STORAGE_PIANO_SCORE_HISTORY} from '@/constants/storageKeys';
import {storage} from '@/utils/storage';

/** What a family has searched for, the newest first, each word once. */
export const searchHistory = {
  load: () => storage.load(STORAGE_PIANO_SCORE_HISTORY) ?? [],
  add: (keyword: string) =>
    storage.save(
      STORAGE_PIANO_SCORE_HISTORY,
      [keyword, ...searchHistory.load().filter(earlier => earlier !== keyword)],
      null,
    ),
  clear: () => storage.remove(STORAGE_PIANO_SCORE_HISTORY),
};
