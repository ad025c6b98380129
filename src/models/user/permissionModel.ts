import {$api} from '@/models/core/api';
import {Model} from '@/models/core/Model';

/** What the signed-in family may do. */
type FamilyPermissions = {
  /** The family may hold an account for each child. */
  subAccountActive?: boolean;
};

class PermissionModel extends Model<FamilyPermissions> {
  protected initialState: FamilyPermissions = {};

  check = this.request(
    () => $api.get<FamilyPermissions>('/s/user/permissions'),
    (_, {response}) => response,
  );
}

export const permissionModel = new PermissionModel();
