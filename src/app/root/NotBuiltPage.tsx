import {View} from 'react-native';
import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {theme} from '@/app/components/theme/theme';
import noCourses from '@/art/empty/no-courses.svg';
import {getLocaleName, useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';

/** Stands where a feature is still being built. */
export function NotBuiltPage() {
  useText();
  return (
    <View style={styles.page}>
      <Picture source={noCourses} style={styles.picture} />
      <Text style={styles.title}>{getLocaleName() === 'zh' ? '这里正在建设中' : 'We’re still building this'}</Text>
    </View>
  );
}

const styles = createStyle({
  page: {ext: ['center'], flex: 1, paddingBottom: 140, backgroundColor: theme.fill_base},
  picture: {width: 260, height: 178},
  title: {marginTop: 24, fontSize: 16, lineHeight: 24, color: theme.text_color_weak},
});
