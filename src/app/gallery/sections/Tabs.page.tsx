import {ScrollView, View} from 'react-native';
import {Avatar} from '@/app/components/family/avatar/Avatar';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {pageTabs} from '@/app/components/kit/scrollable-tab-view/pageTabs';
import {ScrollableTabView, TabPane} from '@/app/components/kit/scrollable-tab-view/ScrollableTabView';
import {createStyle, sceneScale} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';

const rows = Array.from({length: 12}, (_, index) => index);

const Page = ({title}: {title: string}) => (
  <ScrollView>
    {rows.map(row => (
      <View key={row} style={styles.row}>
        <Avatar gender={row % 3} />
        <Text style={styles.text}>
          {title} {row + 1}
        </Text>
      </View>
    ))}
  </ScrollView>
);

export const Tabs = () => (
  <BasePage showContent navBarProps={{title: 'Tabs'}}>
    <ScrollableTabView {...pageTabs}>
      <TabPane tabLabel="介绍">
        <Page title="介绍" />
      </TabPane>
      <TabPane tabLabel="评价-(128)">
        <Page title="评价" />
      </TabPane>
      <TabPane tabLabel="课程" tabNew>
        <Page title="课程" />
      </TabPane>
    </ScrollableTabView>
    <View style={styles.blocks}>
      <ScrollableTabView
        locked
        initialPage={1}
        tabWidth={100 * sceneScale}
        activeStyleType="block"
        activeBlockStyle={styles.block}
        tabBarUnderLineWidth={100 * sceneScale}
        tabBarActiveTextColor={theme.text_color_inverse}
        tabBarInactiveTextColor={theme.text_color_normal}
        tabBarTextStyle={styles.label}>
        <TabPane tabLabel="Week" />
        <TabPane tabLabel="Month">
          <Page title="Month" />
        </TabPane>
      </ScrollableTabView>
    </View>
  </BasePage>
);

const styles = createStyle({
  label: {fontSize: 16, lineHeight: 24},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 16},
  text: {fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
  blocks: {height: 200, paddingTop: 16, backgroundColor: theme.fill_page},
  block: {position: 'absolute', width: 100, height: 30, borderRadius: 15, backgroundColor: theme.brandPrimary},
});
