import {STORAGE_TEST_AUTO_NEXT, STORAGE_TEST_AUTO_RECORD} from '@/constants/storageKeys';
import {storage} from '@/utils/storage';

/** What goes by itself in tests, as the family left it. */
export const readAutoSettings = () => ({
  autoNext: storage.load(STORAGE_TEST_AUTO_NEXT) ?? true,
  autoRecord: storage.load(STORAGE_TEST_AUTO_RECORD) ?? false,
});
