import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {theme} from '@/app/components/theme/theme';
import {useText} from '@/localization/catalogue';

/** Says what a new password may look like. */
export const PasswordHint = () => <Text style={styles.hint}>{useText().authenticate.tips.passwordLengthLimit}</Text>;

const styles = createStyle({
  hint: {marginTop: 12, paddingHorizontal: 24, fontSize: 12, lineHeight: 18, color: theme.text_color_weak},
});
