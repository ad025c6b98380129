import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import type {ComponentType} from 'react';
import type {ImageSourcePropType} from 'react-native';
import {createStyle} from '@/app/components/style/createStyle';
import {theme} from '@/app/components/theme/theme';
import classes from '@/art/tab/classes.svg';
import classesOn from '@/art/tab/classes-on.svg';
import home from '@/art/tab/home.svg';
import homeOn from '@/art/tab/home-on.svg';
import me from '@/art/tab/me.svg';
import meOn from '@/art/tab/me-on.svg';
import videos from '@/art/tab/videos.svg';
import videosOn from '@/art/tab/videos-on.svg';
import {t, useText, type TextKey} from '@/localization/catalogue';
import {Picture} from '@/platform/Picture';
import {HomePage} from '@/app/home/HomePage';
import {PageBoundary} from './PageFailure';
import {NotBuiltPage} from './NotBuiltPage';

type Tab = {
  name: string;
  title: TextKey;
  component: ComponentType;
  icon: ImageSourcePropType;
  iconOn: ImageSourcePropType;
};

const TABS: Tab[] = [
  {name: 'HomePage', title: 'tab.home', component: HomePage, icon: home, iconOn: homeOn},
  {name: 'CoursePage', title: 'tab.course', component: NotBuiltPage, icon: classes, iconOn: classesOn},
  {name: 'AnimationPage', title: 'tab.video', component: NotBuiltPage, icon: videos, iconOn: videosOn},
  {name: 'MinePage', title: 'tab.mine', component: NotBuiltPage, icon: me, iconOn: meOn},
];

const Navigator = createBottomTabNavigator();

/** The four tabs that the app opens with. */
export function BottomTabNavigator() {
  useText();
  return (
    <Navigator.Navigator
      backBehavior="none"
      screenLayout={({children}) => <PageBoundary>{children}</PageBoundary>}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: theme.brandPrimary,
        tabBarInactiveTintColor: theme.text_color_weak,
        tabBarAllowFontScaling: false,
        tabBarStyle: styles.bar,
        tabBarLabelStyle: styles.label,
      }}>
      {TABS.map(({name, title, component, icon, iconOn}) => (
        <Navigator.Screen
          key={name}
          name={name}
          component={component}
          options={{
            title: t(title),
            tabBarIcon: ({focused}) => <Picture source={focused ? iconOn : icon} style={styles.icon} />,
          }}
        />
      ))}
    </Navigator.Navigator>
  );
}

const styles = createStyle({
  // At the library's own height Chinese and Thai labels are cut.
  bar: {height: 58, borderTopWidth: 0.6, borderTopColor: theme.fine_line.backgroundColor, elevation: 0},
  icon: {width: 24, height: 24},
  label: {fontSize: 10, lineHeight: 15, fontWeight: 'bold'},
});
