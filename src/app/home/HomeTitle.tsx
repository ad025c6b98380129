import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {useText} from '@/localization/catalogue';

/** The app's name, large. */
export function HomeTitle() {
  const {appName} = useText().common;
  return (
    <Text isPageTitle role="heading" style={[styles.title, styles.get('title')]}>
      {appName}
    </Text>
  );
}

const styles = createStyle({
  title: {
    marginTop: 24,
    marginBottom: 16,
    marginHorizontal: 16,
    fontSize: 26,
    lineHeight: 38,
    fontWeight: 'bold',
    color: theme.text_color_strong,
  },
  titleEn: {letterSpacing: -0.75},
});
