import {childQuestion} from '@/app/components/user-card/childQuestion';
import {chain} from '@/localization/catalogue';
import {subAccountModel} from '@/models/account/subAccountModel';
import {watchSignIn} from '@/models/core/signIn';
import {passportModel} from '@/models/passport/passportModel';
import {permissionModel} from '@/models/user/permissionModel';
import {userModel} from '@/models/user/userModel';
import {log} from '@/utils/log';

/** The sign-in page closes first. */
const DELAY_MS = 100;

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

const countOpen = (change: number) => childQuestion.setState(({open}) => ({open: open + change}));

/** After a sign-in, asks for the child if need be. Of two sign-ins in a row only the later one asks. */
export async function checkChildChoice() {
  const isSameSignIn = watchSignIn();
  countOpen(1);
  try {
    await new Promise(resolve => setTimeout(resolve, DELAY_MS));
    if (!isSameSignIn() || !(await isChildUnclear())) return;
    const [{ChildrenPopover}] = await Promise.all([
      import('@/app/components/user-card/ChildrenPopover'),
      subAccountModel.getSubAccountList(),
    ]);
    // A question that is still open from the sign-in before shows the children of this one.
    if (!isSameSignIn() || ChildrenPopover.isShowing()) return;
    await new Promise<void>(onClosed => ChildrenPopover.show({title: chain.mine.chooseSubAccount, onClosed}));
  } catch (error) {
    log('error', error);
  } finally {
    countOpen(-1);
  }
}
