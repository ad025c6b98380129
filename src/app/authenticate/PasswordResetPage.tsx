import {useState} from 'react';
import {Button} from '@/app/components/kit/button/Button';
import type {Countdown} from '@/app/components/kit/code-input/CountdownButton';
import {useSingleRun} from '@/app/components/kit/hooks/useSingleRun';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Toast} from '@/app/components/kit/toast/Toast';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {FIREBASE_SCREEN_FORGET_PASSWORD} from '@/constants/analytics';
import {countryIsChinaMainland, getCountry} from '@/constants/countries';
import {t, useText} from '@/localization/catalogue';
import {passportModel} from '@/models/passport/passportModel';
import {validate} from '@/utils/validate';
import {isEmail} from '@/utils/values';
import {AccountInput} from './form/AccountInput';
import {AuthPage} from './form/AuthPage';
import {AuthTitle} from './form/AuthTitle';
import {accountKind, codeKind, firstFault, withCallingCode} from './form/faults';
import {MobileInput} from './form/MobileInput';
import {NewPasswordFields} from './form/NewPasswordFields';
import {numbered} from './form/numbered';

/** Sets a new password for a forgotten one, by a code sent to the account. */
export function PasswordResetPage({account: given = ''}: {account?: string}) {
  const text = useText();
  const {title, placeholder, button, tips} = text.authenticate;
  const {goBack} = usePageNavigation();
  const [account, setAccount] = useState(given);
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');

  const sendCode = (countdown: Countdown) => {
    const fault = validate(accountKind(account), account);
    if (fault) return Toast.show(t(fault));
    countdown.start();
    const {clientType, countryId} = getCountry();
    const request = isEmail(account)
      ? passportModel.requestPasswordResetEmailCode(account)
      : passportModel.requestPasswordResetSms(withCallingCode(account), clientType, countryId);
    request.catch(countdown.fail);
  };

  const {run: reset, isRunning} = useSingleRun(async () => {
    if (isEmail(account)) await passportModel.resetPasswordByEmailCode(account, code, password);
    else await passportModel.resetPasswordBySmsCode(withCallingCode(account), code, password, getCountry().countryId);
    Toast.show(tips.editPasswordSuccess);
    goBack();
  });
  const submit = () => {
    const fault = firstFault([
      {value: account, kind: accountKind(account), empty: 'authenticate.placeholder.hybrid'},
      {value: code, kind: codeKind(account), empty: 'authenticate.placeholder.code'},
      {value: password, kind: 'password', empty: 'authenticate.placeholder.newPassword'},
    ]);
    if (fault) Toast.show(t(fault));
    else reset();
  };

  return (
    <AuthPage firebaseScreen={FIREBASE_SCREEN_FORGET_PASSWORD} showLoading={isRunning}>
      <AuthTitle title={title.resetPassword} />
      {countryIsChinaMainland() ? (
        <MobileInput
          placeholder={numbered(1, placeholder.mobile)}
          value={account}
          region={getCountry().country}
          onChangeText={setAccount}
        />
      ) : (
        <AccountInput placeholder={numbered(1, placeholder.hybrid)} value={account} onChangeText={setAccount} />
      )}
      <NewPasswordFields
        style={styles.next}
        account={account}
        fieldsBefore={1}
        passwordPlaceholder={placeholder.newPassword}
        onChangeCode={setCode}
        onChangePassword={setPassword}
        onSendCode={sendCode}
      />
      <Button title={button.reset} style={styles.submit} onPress={submit} />
    </AuthPage>
  );
}

const styles = createStyle({next: {marginTop: 16}, submit: {marginTop: 24, marginBottom: 24, borderRadius: 24}});
