import {sharePosterModel, type SharePosterConfig} from '@/models/poster/sharePosterModel';
import {knownChild} from '@/models/user/useChild';
import {pause} from '@/utils/pacing';
import {useFetch} from '../kit/hooks/useFetch';

const SETTLE_MS = 500;

/**
 * Loads which posters there are, and the child whose face and share code they bear; ready a moment after they have come. After a failure there is a `retry`, also when
 * `needed` is not among them.
 */
export function useSharePosters(needed?: keyof SharePosterConfig) {
  const {ready, loading, netError, onRetryFetch} = useFetch(async () => {
    await Promise.all([sharePosterModel.getSharePosters(), knownChild()]);
    if (needed && !sharePosterModel.state[needed]) {
      sharePosterModel.getSharePosters.clearCache();
      throw new Error(`No poster: ${needed}`);
    }
    await pause(SETTLE_MS);
  });
  return {isReady: ready, retry: netError && !loading ? onRetryFetch : undefined};
}
