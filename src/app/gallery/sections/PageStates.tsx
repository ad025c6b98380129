import Bell from 'lucide-react-native/icons/bell';
import {View} from 'react-native';
import {EmptyPage} from '@/app/components/kit/empty-page/EmptyPage';
import {LoadingLayer} from '@/app/components/kit/loading/LoadingLayer';
import {NavBar} from '@/app/components/kit/nav-bar/NavBar';
import {NetworkErrorPage} from '@/app/components/kit/network-error-page/NetworkErrorPage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {Toast} from '@/app/components/kit/toast/Toast';
import {useText} from '@/localization/catalogue';
import {Sample} from '../Sample';

export function PageStates() {
  const text = useText();
  const bell = {icon: Bell, onPress: () => Toast.show(text.common.confirm)};
  return (
    <>
      <Sample title="NavBar" style={styles.bars}>
        <NavBar title={text.common.booking} rightButton={bell} />
        <NavBar title={text.common.muteTips} subTitle={text.common.yesterday} hasBorder />
        <NavBar title={text.common.booking} inverse rightButton={bell} style={styles.dark} />
      </Sample>
      <Sample title="EmptyPage" style={styles.page}>
        <EmptyPage />
      </Sample>
      <Sample title="NetworkErrorPage" style={styles.page}>
        <NetworkErrorPage onFetchData={() => Toast.show(text.common.loading)} />
      </Sample>
      <Sample title="LoadingLayer" style={styles.page}>
        <View style={styles.half}>
          <LoadingLayer animating />
        </View>
        <View style={styles.half}>
          <LoadingLayer animating type="system" />
        </View>
      </Sample>
    </>
  );
}

const styles = createStyle({
  bars: {paddingHorizontal: 0},
  dark: {backgroundColor: theme.text_color_strong},
  page: {height: 420, padding: 0, overflow: 'hidden'},
  half: {flex: 1},
});
