import {useState} from 'react';
import {Alert} from '@/app/components/kit/alert/Alert';
import {Button} from '@/app/components/kit/button/Button';
import type {Countdown} from '@/app/components/kit/code-input/CountdownButton';
import {useSingleRun} from '@/app/components/kit/hooks/useSingleRun';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {FIREBASE_SCREEN_REGISTER} from '@/constants/analytics';
import {REGISTER_CHANNEL} from '@/constants/app';
import {getCountry} from '@/constants/countries';
import {STORAGE_HISTORY_ACCOUNT} from '@/constants/storageKeys';
import {t, useText} from '@/localization/catalogue';
import {watchSignIn} from '@/models/core/signIn';
import {passportModel} from '@/models/passport/passportModel';
import {storage} from '@/utils/storage';
import {validate} from '@/utils/validate';
import {isEmail} from '@/utils/values';
import {AccountInput} from './form/AccountInput';
import {AuthPage} from './form/AuthPage';
import {AuthTitle} from './form/AuthTitle';
import {accountKind, codeKind, firstFault, withCallingCode} from './form/faults';
import {FormLink} from './form/FormLink';
import {NewPasswordFields} from './form/NewPasswordFields';
import {numbered} from './form/numbered';
import {PrivacyFooter} from './login/PrivacyFooter';
import {sendSmsCode} from './login/smsCode';

/** Makes an account by e-mail or phone number. The parent signs in with it afterwards. */
export function RegisterPage({mobile = ''}: {mobile?: string}) {
  const text = useText();
  const {title, placeholder, button, tips} = text.authenticate;
  const {goBack} = usePageNavigation();
  const [account, setAccount] = useState(mobile);
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const [agree, setAgree] = useState(true);

  const sendCode = (countdown: Countdown) => {
    if (!isEmail(account)) return sendSmsCode(account, countdown);
    const fault = validate('mail', account);
    if (fault) return Toast.show(t(fault));
    countdown.start();
    passportModel.requestRegisterEmailCode(account).catch(countdown.fail);
  };

  const {run: register, isRunning} = useSingleRun(async () => {
    const isSameSignIn = watchSignIn();
    const {countryId, country} = getCountry();
    if (isEmail(account)) await passportModel.registerByEmail(account, code, password, REGISTER_CHANNEL, countryId);
    // The 1 brings back an account that is about to be deleted.
    else await passportModel.registerByMobile(withCallingCode(account), code, REGISTER_CHANNEL, 1, countryId, password);
    // The family has signed in with another account meanwhile.
    if (!isSameSignIn()) return;
    storage.save(STORAGE_HISTORY_ACCOUNT, {region: country, account}, null);
    Alert.show({
      content: tips.registerSuccess,
      buttons: [{text: text.common.confirm, onPress: goBack}],
      dismissOnHardwareBackPress: false,
    });
  });
  const submit = () => {
    const fault = firstFault([
      {value: account, kind: accountKind(account), empty: 'authenticate.placeholder.hybrid'},
      {value: code, kind: codeKind(account), empty: 'authenticate.placeholder.code'},
      {value: password, kind: 'password', empty: 'authenticate.placeholder.password'},
    ]);
    if (fault || !agree) Toast.show(t(fault ?? 'authenticate.tips.privacy'));
    else register();
  };

  return (
    <AuthPage firebaseScreen={FIREBASE_SCREEN_REGISTER} showLoading={isRunning}>
      <AuthTitle title={title.register} />
      <AccountInput placeholder={numbered(1, placeholder.hybrid)} value={account} onChangeText={setAccount} />
      <NewPasswordFields
        style={styles.next}
        account={account}
        fieldsBefore={1}
        passwordPlaceholder={placeholder.password}
        onChangeCode={setCode}
        onChangePassword={setPassword}
        onSendCode={sendCode}
      />
      <Button title={button.register} style={styles.submit} onPress={submit} />
      <FormLink style={styles.toLogin} title={button.loginNowByAccount} onPress={goBack} />
      <PrivacyFooter value={agree} onPress={() => setAgree(!agree)} />
    </AuthPage>
  );
}

const styles = createStyle({
  next: {marginTop: 16},
  submit: {marginTop: 24, borderRadius: 24},
  toLogin: {alignSelf: 'flex-end'},
});
