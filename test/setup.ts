import {deserialize, serialize} from 'node:v8';
import {configure} from '@testing-library/react';

// With a cold cache the first import of a screen takes longer than the usual second.
configure({asyncUtilTimeout: 15_000});

// Every browser has it; the one that Jest imitates does not.
globalThis.structuredClone ??= value => deserialize(serialize(value));

// The animation player draws on a canvas as it loads.
HTMLCanvasElement.prototype.getContext = () => ({fillRect: () => undefined}) as never;

// Pages and sheets ask for the safe area also where a test draws them without the app around them.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
