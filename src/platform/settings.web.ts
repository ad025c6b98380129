import file from '../../settings.json';
import type {Settings} from './settings.types';

// `settings.js`, which the page loads before this script, names the hosts of whoever serves the app.
const served = (globalThis as {appSettings?: Partial<Settings>}).appSettings;

export const settings: Settings = {...file, ...served};
