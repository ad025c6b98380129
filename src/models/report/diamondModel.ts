import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';

type Diamonds = {diamonds?: number};

/** What the child won in a class. */
class DiamondModel extends SignedInModel<Diamonds> {
  protected initialState: Diamonds = {};

  getDiamondInRoom = this.request(
    (roomId: number) => $api.get<Diamonds>(path`/s/diamonds/rooms/${roomId}`),
    (_, {response}) => response,
  );
}

export const diamondModel = new DiamondModel();
