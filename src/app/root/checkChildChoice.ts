import {childQuestion} from '@/app/components/user-card/childQuestion';
import {chain} from '@/localization/catalogue';
import {subAccountModel} from '@/models/account/subAccountModel';
import {watchSignIn} from '@/models/core/signIn';
import {passportModel} from '@/models/passport/passportModel';
import {permissionModel} from '@/models/user/permissionModel';
import {userModel} from '@/models/user/userModel';
import {log} from '@/utils/log';

/** Whether a family with several children has to say who learns now: the device doesn't remember, or is not sure. */
async function isChildUnclear() {
  const {response: rights} = await permissionModel.check();
  if (rights.subAccountActive !== true) return false;
  const {response: child} = await userModel.getUserInfo(true);
  const ofSignIn = passportModel.loadUserIdStorage(
    passportModel.loadLoginTypeStorage(),
    passportModel.loadAccountStorage(),
  );
  const ofAccount = passportModel.loadUserIdByAccountStorage([child.mobile, child.email].join('@'));
  return ofSignIn === undefined || ofSignIn !== ofAccount;
}

/** After a sign-in, asks for the child if need be. */
export async function checkChildChoice() {
  const isSameSignIn = watchSignIn();
  let isAsked = false;
  try {
    if (!(await isChildUnclear())) return;
    const [{ChildrenPopover}] = await Promise.all([
      import('@/app/components/user-card/ChildrenPopover'),
      subAccountModel.getSubAccountList(),
    ]);
    if (!isSameSignIn()) return;
    ChildrenPopover.show({title: chain.mine.chooseSubAccount});
    isAsked = true;
  } catch (error) {
    log('error', error);
  } finally {
    if (!isAsked) childQuestion.setState({isOpen: false});
  }
}
