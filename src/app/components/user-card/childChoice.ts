import {createStore} from 'zustand/vanilla';
import {Alert} from '@/app/components/alert/Alert';
import {Loading} from '@/app/components/loading/Loading';
import {navigate} from '@/app/root/navigation';
import {EVENT_SWITCH_CHILD_SUCCESS} from '@/constants/events';
import {chain} from '@/localization/catalogue';
import {subAccountModel} from '@/models/account/subAccountModel';
import {resetStore} from '@/models/core/Model';
import {succeeded} from '@/models/core/succeeded';
import {passportModel} from '@/models/passport/passportModel';
import {tokenModel} from '@/models/passport/tokenModel';
import {permissionModel} from '@/models/user/permissionModel';
import type {UserRecord} from '@/models/user/userModel';
import {emitEvent} from '@/utils/events';

/** The next sign-in of this account enters the same child, and nobody asks again. */
export function rememberChild(childId: number, {mobile, email}: UserRecord) {
  passportModel.saveUserIdByAccountStorage(childId, [mobile, email].join('@'));
  passportModel.saveUserIdStorage({
    userId: childId,
    loginType: passportModel.loadLoginTypeStorage(),
    account: passportModel.loadAccountStorage(),
  });
}

/** True while the app changes from one child to another, and is signed in as neither. */
export const childSwitch = createStore(() => ({isRunning: false}));

/** Signs the app in as another child of the family. `current` is the child's record from before. */
export async function switchChild(childId: number, current: UserRecord) {
  Loading.show();
  childSwitch.setState({isRunning: true});
  emitEvent(EVENT_SWITCH_CHILD_SUCCESS);
  try {
    const {response: signIn} = await subAccountModel.switchSubAccount(childId);
    // The new sign-in is in hand: a sign-out that the network loses must not throw it away.
    await succeeded(passportModel.logout());
    resetStore();
    tokenModel.setToken(signIn);
    rememberChild(childId, current);
  } catch {
    // The family stays with the child it had.
  } finally {
    childSwitch.setState({isRunning: false});
    Loading.hide();
  }
}

/** Opens the form for a further child, if the family may have one. */
export async function addChild(title: string) {
  Loading.show();
  try {
    const {response} = await permissionModel.check();
    if (response.subAccountActive === true) navigate('UserInfoPage', {title, addSubAccount: true});
    else
      Alert.show({
        content: chain.childSwitch.addSubAccountPermissions,
        buttons: [{text: chain.common.gotIt}],
      });
  } catch {
    // Without an answer nothing opens.
  } finally {
    Loading.hide();
  }
}
