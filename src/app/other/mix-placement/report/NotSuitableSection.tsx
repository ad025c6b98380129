import {View} from 'react-native';
import {Button} from '@/app/components/kit/button/Button';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import emptyClass from '@/art/empty/no-classes.svg';
import {useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';

/** Says that the subject has no course for the child's age. */
export function NotSuitableSection({onConfirm}: {onConfirm: () => void}) {
  const text = useText();
  return (
    <View style={styles.section}>
      <Picture source={emptyClass} style={styles.picture} />
      <Text role="heading" style={styles.title}>
        {text.placement.resultTitle}
      </Text>
      <Text style={styles.text}>{text.placement.resultFail}</Text>
      <View style={styles.space} />
      <Button isRound title={text.updateApp.close} style={styles.close} onPress={onConfirm} />
    </View>
  );
}

const styles = createStyle({
  section: {flexGrow: 1, alignItems: 'center', paddingTop: 88, paddingHorizontal: 32},
  picture: {width: 260, height: 178},
  title: {
    marginTop: 16,
    marginBottom: 8,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    color: theme.text_color_strong,
    textAlign: 'center',
  },
  text: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
  space: {flexGrow: 1, minHeight: 80},
  close: {width: 295},
});
