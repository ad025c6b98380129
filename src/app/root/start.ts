import {AppRegistry} from 'react-native';
import {App} from './App';

/** The phone runs the app once it is registered. */
export const start = () => void AppRegistry.registerComponent('app-shell', () => App);
