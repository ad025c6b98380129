import {AgreementAndPolicyModal} from '@/app/components/sign-in/agreement-and-policy/AgreementAndPolicyModal';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {FIREBASE_SCREEN_LOGIN} from '@/constants/analytics';
import {
  countryIsChinaMainland,
  getCountryByKey,
  getCountryList,
  setCountryByKey,
  type CountryRecord,
} from '@/constants/countries';
import {t, useRedrawOnLanguageChange} from '@/localization/catalogue';
import {AuthPage} from './form/AuthPage';
import {HybridLoginForm, PasswordLoginForm, VerifyLoginForm} from './login/loginForms';
import {LoginProvider, LoginType, useLogin} from './login/LoginContext';
import {LoginSubmit} from './login/LoginSubmit';
import {LoginPrivacyFooter} from './login/PrivacyFooter';
import {RegionSelector} from './login/RegionSelector';

const FORMS = {
  [LoginType.Password]: PasswordLoginForm,
  [LoginType.Verify]: VerifyLoginForm,
  [LoginType.Hybrid]: HybridLoginForm,
};

function LoginRegionSelector() {
  useRedrawOnLanguageChange();
  const {
    loginState: {region},
    loginDispatch,
  } = useLogin();
  const select = ({country}: CountryRecord) => {
    setCountryByKey(country);
    loginDispatch({type: 'region', value: country});
    loginDispatch({type: 'loginType', value: countryIsChinaMainland() ? LoginType.Password : LoginType.Hybrid});
  };
  return (
    <RegionSelector
      regionList={getCountryList()}
      value={t(getCountryByKey(region).name)}
      style={styles.region}
      onSelect={select}
    />
  );
}

function LoginForm() {
  const {loginType, region} = useLogin().loginState;
  return (
    <AuthPage firebaseScreen={FIREBASE_SCREEN_LOGIN} barChildren={<LoginRegionSelector />}>
      <LoginSubmit form={FORMS[loginType]} />
      <LoginPrivacyFooter />
      <AgreementAndPolicyModal region={region} />
    </AuthPage>
  );
}

/** Signs a parent in, in the way that suits the region. */
export const LoginPage = () => (
  <LoginProvider>
    <LoginForm />
  </LoginProvider>
);

const styles = createStyle({region: {position: 'absolute', right: 20}});
