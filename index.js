// First of all: it fetches the screens that come as files of their own. The package's main module would bring more.
import 'expo/src/Expo.fx';
import {AppRegistry} from 'react-native';
import {App} from './src/app/root/App';

AppRegistry.registerComponent('app-shell', () => App);
if (typeof document !== 'undefined')
  AppRegistry.runApplication('app-shell', {rootTag: document.getElementById('root')});
