import {Component, type ReactNode} from 'react';
import {Pressable, View} from 'react-native';
import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {theme} from '@/app/components/theme/theme';
import offline from '@/art/empty/offline.svg';
import {getLocaleName} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {reportCrash} from '@/utils/crashReports';

// They stand here and not in the text trees, which may be what failed.
const TEXTS = {
  zh: {title: '页面出了点问题', retry: '重试'},
  ja: {title: 'ページを表示できませんでした', retry: 'もう一度試す'},
  ko: {title: '페이지를 표시할 수 없습니다', retry: '다시 시도'},
  en: {title: 'This page didn’t open', retry: 'Try again'},
};

/** Stands in for a screen that could not be fetched or drawn. */
export function PageFailure({onRetry}: {onRetry: () => void}) {
  const {title, retry} = TEXTS[getLocaleName() as keyof typeof TEXTS] ?? TEXTS.en;
  return (
    <View style={styles.page}>
      <Picture source={offline} style={styles.picture} />
      <Text style={styles.title}>{title}</Text>
      <Pressable role="button" style={styles.retry} onPress={onRetry}>
        <Text style={styles.retryText}>{retry}</Text>
      </Pressable>
    </View>
  );
}

/** Keeps a crash of one screen to that screen. */
export class PageBoundary extends Component<{children: ReactNode}, {hasFailed: boolean}> {
  state = {hasFailed: false};

  static getDerivedStateFromError = () => ({hasFailed: true});

  componentDidCatch(error: unknown) {
    reportCrash(error);
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return <PageFailure onRetry={() => this.setState({hasFailed: false})} />;
  }
}

const styles = createStyle({
  page: {ext: ['center'], flex: 1, padding: 24, backgroundColor: theme.fill_base},
  picture: {width: 136, height: 84},
  title: {marginTop: 20, fontSize: 14, lineHeight: 22, color: theme.text_color_normal, textAlign: 'center'},
  retry: {ext: ['center'], minWidth: 120, height: 44, marginTop: 16, paddingHorizontal: 16},
  retryText: {fontSize: 16, fontWeight: 'bold', color: theme.brandPrimary},
});
