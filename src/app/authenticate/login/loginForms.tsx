import {useEffect, useState, type ReactNode} from 'react';
import {View} from 'react-native';
import {CodeInput} from '@/app/components/kit/code-input/CodeInput';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {countryIsChinaMainland, getCountryByKey} from '@/constants/countries';
import {useText} from '@/localization/catalogue';
import {validate, type ValidateKind} from '@/utils/validate';
import {AccountInput} from '../form/AccountInput';
import {AuthTitle} from '../form/AuthTitle';
import {FormLink} from '../form/FormLink';
import {MobileInput} from '../form/MobileInput';
import {numbered} from '../form/numbered';
import {PasswordInput} from '../form/PasswordInput';
import {LoginType, useLogin} from './LoginContext';
import {sendSmsCode} from './smsCode';
import {VoiceCodeLink} from './VoiceCodeLink';

/** How long a parent waits for the message before a call is offered. */
const VOICE_AFTER_MS = 30_000;

const Links = ({children}: {children: ReactNode}) => <View style={styles.links}>{children}</View>;

type FormProps = {
  /** Enter after the last field signs in. */
  onSubmit: () => void;
};

/** Phone number and SMS code. */
export function VerifyLoginForm({onSubmit}: FormProps) {
  const text = useText();
  const {placeholder, title, subTitle, button} = text.authenticate;
  const {
    loginState: {mobile, region},
    loginDispatch,
  } = useLogin();
  const [canCall, setCanCall] = useState(false);
  const [isWaiting, setWaiting] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => {
      setWaiting(false);
      setCanCall(true);
    }, VOICE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  const isNumber = mobile !== '' && !validate(getCountryByKey(region).validateKey as ValidateKind, mobile);

  return (
    <>
      <AuthTitle title={title.login} subTitle={subTitle.codeLogin} />
      <MobileInput
        placeholder={numbered(1, placeholder.mobile)}
        value={mobile}
        region={region}
        onChangeText={value => {
          setCanCall(false);
          loginDispatch({type: 'mobile', value});
        }}
      />
      <CodeInput
        style={styles.next}
        placeholder={numbered(3, placeholder.code)}
        countdownPlaceholder={numbered(2, placeholder.countdown)}
        length={4}
        enable={mobile !== ''}
        onChangeText={value => {
          setWaiting(false);
          loginDispatch({type: 'verify', value});
        }}
        onSubmitEditing={onSubmit}
        onPressSendCode={countdown => sendSmsCode(mobile, countdown, () => setWaiting(true))}
      />
      <Links>
        {countryIsChinaMainland() && canCall && isNumber ? <VoiceCodeLink mobile={mobile} /> : <View />}
        <FormLink
          title={button.passwordLogin}
          onPress={() => loginDispatch({type: 'loginType', value: LoginType.Password})}
        />
      </Links>
    </>
  );
}

/** Phone number and password. */
export function PasswordLoginForm({onSubmit}: FormProps) {
  const text = useText();
  const {placeholder, title, button} = text.authenticate;
  const {navigate} = usePageNavigation();
  const {
    loginState: {mobile, region},
    loginDispatch,
  } = useLogin();
  return (
    <>
      <AuthTitle title={title.password} />
      <MobileInput
        placeholder={numbered(1, placeholder.mobile)}
        value={mobile}
        region={region}
        onChangeText={value => loginDispatch({type: 'mobile', value})}
      />
      <PasswordInput
        style={styles.next}
        placeholder={numbered(2, placeholder.password)}
        onSubmitEditing={onSubmit}
        onChangeText={value => loginDispatch({type: 'password', value})}
      />
      <Links>
        <FormLink title={button.forgetPassword} onPress={() => navigate('PasswordResetPage', {account: mobile})} />
        <FormLink
          title={button.codeLogin}
          onPress={() => loginDispatch({type: 'loginType', value: LoginType.Verify})}
        />
      </Links>
    </>
  );
}

/** E-mail address or phone number, and password. */
export function HybridLoginForm({onSubmit}: FormProps) {
  const text = useText();
  const {placeholder, title, button} = text.authenticate;
  const {navigate} = usePageNavigation();
  const {
    loginState: {hybridAccount},
    loginDispatch,
  } = useLogin();
  return (
    <>
      <AuthTitle title={title.login} />
      <AccountInput
        placeholder={numbered(1, placeholder.hybrid)}
        value={hybridAccount}
        onChangeText={value => loginDispatch({type: 'hybridAccount', value})}
      />
      <PasswordInput
        style={styles.next}
        placeholder={numbered(2, placeholder.password)}
        onSubmitEditing={onSubmit}
        onChangeText={value => loginDispatch({type: 'password', value})}
      />
      <Links>
        <FormLink
          title={button.forgetPassword}
          onPress={() => navigate('PasswordResetPage', {account: hybridAccount})}
        />
        <FormLink title={button.registerNow} onPress={() => navigate('RegisterPage')} />
      </Links>
    </>
  );
}

const styles = createStyle({
  next: {marginTop: 16},
  links: {flexDirection: 'row', justifyContent: 'space-between', gap: 16},
});
