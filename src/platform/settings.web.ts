import service from '../../settings/service.json';
import type {Settings, SettingsOf} from './settings.types';

// `settings.js`, which the page loads before this script, names the hosts of whoever serves the app.
const served = (globalThis as {appSettings?: object}).appSettings;

export const settingsOf: SettingsOf = file => ({...file, ...served});

export const settings: Settings = settingsOf(service);
