import {useState} from 'react';
import {Alert} from '@/app/components/alert/Alert';
import {Button} from '@/app/components/button/Button';
import {createStyle} from '@/app/components/style/createStyle';
import {Toast} from '@/app/components/toast/Toast';
import {usePageNavigation} from '@/app/root/navigation';
import {FIREBASE_SCREEN_CHANGE_PASSWORD} from '@/constants/analytics';
import {getCountry} from '@/constants/countries';
import {t, useText} from '@/localization/catalogue';
import {useModel, useRequest} from '@/models/core/Model';
import {succeeded} from '@/models/core/succeeded';
import {passportModel} from '@/models/passport/passportModel';
import {userModel} from '@/models/user/userModel';
import {isEmail} from '@/utils/values';
import {AuthPage} from './form/AuthPage';
import {AuthTitle} from './form/AuthTitle';
import {CodeInput} from './form/CodeInput';
import type {Countdown} from './form/CountdownButton';
import {codeKind, codeLength, firstFault} from './form/faults';
import {numbered} from './form/numbered';
import {PasswordHint} from './form/PasswordHint';
import {PasswordInput} from './form/PasswordInput';

/** Changes the password of the signed-in account, by a code sent to its own phone or e-mail address. */
export function PasswordEditPage() {
  const text = useText();
  const {title, subTitle, placeholder, button, tips} = text.authenticate;
  const {goBack} = usePageNavigation();
  const account = useModel(userModel, ({mobile, email}) => mobile || email || '');
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const isSending = [
    useRequest(passportModel.editPasswordByEmailCode),
    useRequest(passportModel.editPasswordBySmsCode),
  ].some(({loading}) => loading);

  const sendCode = (countdown: Countdown) => {
    const {requestEditPasswordEmailCode, requestEditPasswordSmsCode} = passportModel;
    const request = isEmail(account) ? requestEditPasswordEmailCode : requestEditPasswordSmsCode;
    countdown.start();
    request(getCountry().clientType).catch(countdown.fail);
  };

  const submit = async () => {
    const fault = firstFault([
      {value: code, kind: codeKind(account), empty: 'authenticate.placeholder.code'},
      {value: password, kind: 'password', empty: 'authenticate.placeholder.password'},
    ]);
    if (fault) return Toast.show(t(fault));
    const {editPasswordByEmailCode, editPasswordBySmsCode} = passportModel;
    const edit = isEmail(account) ? editPasswordByEmailCode : editPasswordBySmsCode;
    if (isSending || !(await succeeded(edit(code, password)))) return;
    Alert.show({content: tips.editPasswordSuccess, buttons: [{text: text.common.confirm, onPress: goBack}]});
  };

  return (
    <AuthPage firebaseScreen={FIREBASE_SCREEN_CHANGE_PASSWORD} showLoading={isSending}>
      <AuthTitle center title={title.editPassword} subTitle={subTitle.currentAccount({account})} />
      <CodeInput
        placeholder={numbered(2, placeholder.code)}
        countdownPlaceholder={numbered(1, placeholder.countdown)}
        length={codeLength(account)}
        enable={account !== ''}
        onChangeText={setCode}
        onPressSendCode={sendCode}
      />
      <PasswordInput
        isNew
        style={styles.next}
        placeholder={numbered(3, placeholder.newPassword)}
        onChangeText={setPassword}
      />
      <PasswordHint />
      <Button title={button.reset} style={styles.submit} onPress={submit} />
    </AuthPage>
  );
}

const styles = createStyle({next: {marginTop: 16}, submit: {marginTop: 36, marginBottom: 24, borderRadius: 24}});
