import service from '../../settings/service.json';
import type {Settings, SettingsOf} from './settings.types';

export const settingsOf: SettingsOf = file => file;

export const settings: Settings = service;
