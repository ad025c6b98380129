import {DefaultTabBar} from '@/app/components/kit/scrollable-tab-view/DefaultTabBar';
import {createStyle, toSceneScale} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {useText} from '@/localization/catalogue';
import type {RecommendTab} from './recommendTabs';

type Props = {tabs: readonly RecommendTab[]; chosen?: RecommendTab; onChange: (type: RecommendTab['type']) => void};

const TAB_WIDTH = toSceneScale(64);
const LINE_WIDTH = toSceneScale(24);

export function RecommendTabBar({tabs, chosen, onChange}: Props) {
  const text = useText().lessonLists;
  return (
    <DefaultTabBar
      tabs={tabs.map(({name}) => ({tabLabel: text[name]}))}
      activeTab={chosen ? tabs.indexOf(chosen) : 0}
      goToPage={page => onChange(tabs[page].type)}
      tabBarPosition="top"
      containerWidth={tabs.length * TAB_WIDTH}
      tabWidth={TAB_WIDTH}
      underLineWidth={LINE_WIDTH}
      underlineStyle={styles.line}
      activeTextColor={theme.text_color_strong}
      inactiveTextColor={theme.text_color_normal}
      textStyle={styles.name}
      activeTextStyle={styles.chosen}
      style={styles.bar}
    />
  );
}

const styles = createStyle({
  bar: {justifyContent: 'flex-start', height: 36, marginTop: 12, paddingHorizontal: 12},
  line: {height: 3, borderRadius: 1.5, backgroundColor: theme.brandPrimary},
  name: {fontSize: 16, lineHeight: 24},
  chosen: {fontSize: 20, lineHeight: 28, fontWeight: 'bold'},
});
