import {AppRegistry} from 'react-native';
import {App} from './src/app/root/App';

AppRegistry.registerComponent('app-shell', () => App);
if (typeof document !== 'undefined') AppRegistry.runApplication('app-shell', {rootTag: document.getElementById('root')});
