import file from '../../settings.json';
import type {Settings} from './settings.types';

export const settings: Settings = file;
