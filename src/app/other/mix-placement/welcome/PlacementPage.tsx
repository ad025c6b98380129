import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {GothamFont} from '@/app/components/kit/theme/fonts';
import {theme} from '@/app/components/kit/theme/theme';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import greeting from '@/art/mascot/greeting.svg';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {NextButton} from '../components/NextButton';

/** Invites a family to find out where its child begins. */
export function PlacementPage() {
  const {placement} = useText();
  const {push} = usePageNavigation();
  return (
    <BasePage showContent contentContainerStyle={styles.page}>
      <Text isPageTitle role="heading" style={styles.welcome}>
        WELCOME
      </Text>
      <Text style={styles.invitation}>{placement.welcomeTitle}</Text>
      <Picture source={greeting} style={styles.mascot} />
      <NextButton title={placement.welcomeGo} onPress={() => push('UserInfoPage')} />
    </BasePage>
  );
}

const styles = createStyle({
  page: {alignItems: 'center'},
  welcome: {...GothamFont.bold, marginTop: 4, fontSize: 42, lineHeight: 54, color: theme.text_color_strong},
  invitation: {marginTop: 8, fontSize: 16, lineHeight: 24, color: theme.text_color_normal, textAlign: 'center'},
  mascot: {flexShrink: 1, width: 260, height: 280, marginTop: 48},
});
