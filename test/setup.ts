import {deserialize, serialize} from 'node:v8';
import {configure} from '@testing-library/react';

// With a cold cache the first import of a screen takes longer than the usual second.
configure({asyncUtilTimeout: 15_000});

// Every browser has it; the one that Jest imitates does not.
globalThis.structuredClone ??= value => deserialize(serialize(value));
