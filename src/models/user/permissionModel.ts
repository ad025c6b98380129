import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';

/** What the signed-in family may do. */
type FamilyPermissions = {
  /** The family may hold an account for each child. */
  subAccountActive?: boolean;
};

class PermissionModel extends SignedInModel<FamilyPermissions> {
  protected initialState: FamilyPermissions = {};

  check = this.request(
    () => $api.get<FamilyPermissions>('/s/user/permissions'),
    (_, {response}) => response,
  );
}

export const permissionModel = new PermissionModel();
