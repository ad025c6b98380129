import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {NavigationContainer} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {Text} from 'react-native';

const Tab = createBottomTabNavigator();
const Stack = createStackNavigator();

const Page = () => <Text>Nothing yet</Text>;
const Tabs = () => (
  <Tab.Navigator screenOptions={{headerShown: false}}>
    <Tab.Screen name="Home" component={Page} />
    <Tab.Screen name="Me" component={Page} />
  </Tab.Navigator>
);

/** The libraries that draw every screen, and nothing of ours: `npm run speed` compares the app with it. */
export const App = () => (
  <NavigationContainer documentTitle={{enabled: false}}>
    <Stack.Navigator screenOptions={{headerShown: false}}>
      <Stack.Screen name="Tabs" component={Tabs} />
    </Stack.Navigator>
  </NavigationContainer>
);
