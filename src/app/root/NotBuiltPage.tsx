import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import {Pressable, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {LineIcon} from '@/app/components/icon/LineIcon';
import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {theme} from '@/app/components/theme/theme';
import noCourses from '@/art/empty/no-courses.svg';
import {getLocaleName, useText} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {navigationRef} from './navigation';

/** Stands where a feature is still being built. */
export function NotBuiltPage() {
  useText();
  const {top} = useSafeAreaInsets();
  const isZh = getLocaleName() === 'zh';
  const canGoBack = (navigationRef.getRootState()?.index ?? 0) > 0;
  return (
    <View style={[styles.page, {paddingTop: top}]}>
      <View style={styles.bar}>
        {canGoBack && (
          <Pressable
            role="button"
            aria-label={isZh ? '返回' : 'Back'}
            style={styles.back}
            onPress={() => navigationRef.goBack()}>
            <LineIcon icon={ArrowLeft} color={theme.text_color_strong} />
          </Pressable>
        )}
      </View>
      <View style={styles.content}>
        <Picture source={noCourses} style={styles.picture} />
        <Text style={styles.title}>{isZh ? '这里正在建设中' : 'We’re still building this'}</Text>
      </View>
    </View>
  );
}

const styles = createStyle({
  page: {flex: 1, backgroundColor: theme.fill_base},
  bar: {height: 44, paddingHorizontal: 4},
  back: {ext: ['center'], width: 44, height: 44},
  content: {ext: ['center'], flex: 1, paddingBottom: 140},
  picture: {width: 260, height: 178},
  title: {marginTop: 24, fontSize: 16, lineHeight: 24, color: theme.text_color_weak},
});
