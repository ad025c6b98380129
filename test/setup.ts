import {TextEncoder} from 'node:util';
import {deserialize, serialize} from 'node:v8';
import {configure} from '@testing-library/react';
import {showTexts} from '@/localization/catalogue';
import {artAndMath} from '@/localization/texts/artAndMath';
import {zh} from '@/localization/texts/zh';

// With a cold cache the first import of a screen takes longer than the usual second.
configure({asyncUtilTimeout: 15_000});

// Every browser has them; the one that Jest imitates does not.
globalThis.TextEncoder ??= TextEncoder;
globalThis.structuredClone ??= value => deserialize(serialize(value));

// The phone that the app is drawn for.
Object.assign(window, {innerWidth: 375, innerHeight: 812});
Object.defineProperties(document.documentElement, {clientWidth: {value: 375}, clientHeight: {value: 812}});
globalThis.matchMedia ??= media => Object.assign(new EventTarget(), {media, matches: false}) as MediaQueryList;
const stays = () => undefined;
globalThis.ResizeObserver ??= class {
  observe = stays;
  unobserve = stays;
  disconnect = stays;
};

// The animation player draws on a canvas as it loads.
HTMLCanvasElement.prototype.getContext = () => ({fillRect: () => undefined}) as never;

// Pages and sheets ask for the safe area also where a test draws them without the app around them.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// The start has fetched the texts before anything is drawn.
showTexts('zh', {...artAndMath, ...zh});
