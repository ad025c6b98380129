import {childQuestion} from '@/app/components/family/user-card/childQuestion';
import {chain} from '@/localization/catalogue';
import {subAccountModel} from '@/models/account/subAccountModel';
import {watchSignIn} from '@/models/core/signIn';
import {passportModel} from '@/models/passport/passportModel';
import {permissionModel} from '@/models/user/permissionModel';
import {userModel} from '@/models/user/userModel';
import {log} from '@/utils/log';
import {askAgain, pause} from '@/utils/pacing';

/** The sign-in page closes first. */
const DELAY_MS = 100;
const RETRY_MS = 10_000;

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

/** Asks for the child if need be. False when that failed, so that nobody knows yet who learns. */
async function settle(isSameSignIn: () => boolean) {
  try {
    if (!isSameSignIn() || !(await isChildUnclear())) return true;
    const [{ChildrenPopover}] = await Promise.all([
      import('@/app/components/family/user-card/ChildrenPopover'),
      subAccountModel.getSubAccountList(),
    ]);
    // A question that is still open from the sign-in before shows the children of this one.
    if (!isSameSignIn() || ChildrenPopover.isShowing()) return true;
    await new Promise<void>(onClosed => ChildrenPopover.show({title: chain.mine.chooseSubAccount, onClosed}));
    return true;
  } catch (error) {
    log('error', error);
    return false;
  }
}

/**
 * After a sign-in, asks for the child if need be, and doesn't give up while that sign-in holds: whoever is not asked may
 * book for the wrong child. Of two sign-ins in a row only the later one asks.
 */
export async function checkChildChoice() {
  const isSameSignIn = watchSignIn();
  const ask = () => settle(isSameSignIn);
  countOpen(1);
  await pause(DELAY_MS);
  let isSettled = await askAgain(ask, Boolean);
  countOpen(-1);
  // Nothing else waits for it any longer.
  while (!isSettled && isSameSignIn()) {
    await pause(RETRY_MS);
    isSettled = await ask();
  }
}
