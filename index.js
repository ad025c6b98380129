// First of all: it fetches the screens that come as files of their own. The package's main module would bring more.
import 'expo/src/Expo.fx';
import {start} from './src/app/root/start';

if (typeof document === 'undefined') start();
// Libraries try things out and catch what fails. While the script itself still runs, browsers read all of it again to
// tell where that was.
else queueMicrotask(() => start());
