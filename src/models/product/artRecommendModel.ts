import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

const CACHED_MS = 10 * 60_000;
const NOTHING = {total: 0, totalLeft: 0};

/** How many lesson credits the trial product for art gave, and how many of them are left. */
class ArtRecommendModel extends SignedInModel<typeof NOTHING> {
  protected initialState = NOTHING;

  getRecommendStatus = this.request(
    (productId: number) =>
      $api.get<typeof NOTHING>('/s/my/products/left', {
        query: {ids: productId, excludeExpired: 1},
        throttle: {duration: CACHED_MS},
      }),
    (_, {response}) => response,
  );
}

export const artRecommendModel = new ArtRecommendModel();
