import {fetchLate} from '@/utils/afterStart';

/** A browser has it to fetch, and the first screen does without. */
export const AppLifecycle = fetchLate(async () => {
  const {useAppLifecycle} = await import('./useAppLifecycle');
  return () => {
    useAppLifecycle();
    return null;
  };
});
