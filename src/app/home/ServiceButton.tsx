import Headset from 'lucide-react-native/icons/headset';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {LoginTouchableOpacity} from '@/app/components/sign-in/LoginTouchableOpacity';
import {navigate} from '@/app/navigation/navigate';
import {useText} from '@/localization/catalogue';
import {isIos} from '@/platform/device';

/** Floats over the tab and opens the chat with the customer service. */
export function ServiceButton() {
  const text = useText();
  return (
    <LoginTouchableOpacity
      checkLogin
      aria-label={text.home.contactService}
      style={styles.button}
      onPress={() => navigate('CustomerServiceChatPage')}>
      <LineIcon icon={Headset} color={theme.brandPrimary} />
    </LoginTouchableOpacity>
  );
}

const styles = createStyle({
  button: {
    ext: ['center'],
    position: 'absolute',
    right: 20,
    bottom: 30,
    width: 52,
    height: 52,
    borderRadius: 26,
    backgroundColor: theme.fill_base,
    boxShadow: `0 5px 12px rgba(0, 0, 0, ${isIos ? 0.03 : 0.06})`,
  },
});
