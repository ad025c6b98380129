import {useState} from 'react';
import {Pressable, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {TextInput} from '@/app/components/text/TextInput';
import {theme} from '@/app/components/theme/theme';
import {usePageNavigation} from '@/app/root/navigation';
import greeting from '@/art/mascot/greeting.svg';
import {useText} from '@/localization/catalogue';
import {useRequest} from '@/models/core/Model';
import {passportModel} from '@/models/passport/passportModel';
import {Picture} from '@/platform/Picture';

const CALLING_CODE = '86';

export function LoginPage() {
  const text = useText();
  const {top} = useSafeAreaInsets();
  const {goBack} = usePageNavigation();
  const [mobile, setMobile] = useState('');
  const [password, setPassword] = useState('');
  const {loading, message} = useRequest(passportModel.login);
  const canSubmit = mobile !== '' && password !== '' && !loading;

  const submit = () =>
    passportModel.login(CALLING_CODE + mobile, password, 0).then(goBack, () => {
      // The line under the fields tells the reason.
    });

  return (
    <View style={[styles.page, {paddingTop: top}]}>
      <Picture source={greeting} style={styles.mascot} />
      <View style={styles.field}>
        <Text style={styles.callingCode}>+{CALLING_CODE}</Text>
        <TextInput
          style={styles.input}
          inputMode="tel"
          autoComplete="tel"
          placeholder={text.authenticate.placeholder.mobile}
          placeholderTextColor={theme.text_color_disabled}
          value={mobile}
          onChangeText={setMobile}
        />
      </View>
      <View style={styles.field}>
        <TextInput
          style={styles.input}
          secureTextEntry
          autoComplete="current-password"
          placeholder={text.authenticate.placeholder.password}
          placeholderTextColor={theme.text_color_disabled}
          value={password}
          onChangeText={setPassword}
          onSubmitEditing={submit}
        />
      </View>
      <Text style={styles.failure}>{message}</Text>
      <Pressable
        role="button"
        disabled={!canSubmit}
        style={[styles.submit, !canSubmit && styles.submitDisabled]}
        onPress={submit}>
        <Text style={styles.submitText}>{text.authenticate.button.login}</Text>
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  page: {flex: 1, alignItems: 'center', paddingHorizontal: 40, backgroundColor: theme.fill_base},
  mascot: {width: 200, height: 200, marginTop: 48, marginBottom: 24},
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    height: 56,
    borderBottomWidth: 0.6,
    borderColor: theme.border_color,
  },
  callingCode: {marginRight: 12, fontSize: 16, fontWeight: 'bold', color: theme.text_color_strong},
  input: {flex: 1, minWidth: 0, height: 44, fontSize: 16, color: theme.text_color_strong},
  failure: {alignSelf: 'stretch', minHeight: 22, marginTop: 8, fontSize: 14, lineHeight: 22, color: theme.coral},
  submit: {
    ext: ['center'],
    alignSelf: 'stretch',
    height: 48,
    marginTop: 16,
    borderRadius: 24,
    backgroundColor: theme.brandPrimary,
  },
  submitDisabled: {opacity: 0.4},
  submitText: {fontSize: 16, fontWeight: 'bold', color: theme.text_color_inverse},
});
