import app from '../../app.json';
import {phoneFacts} from './browser/phoneFrame';
import type {Device} from './device.types';

export const isIos = false;

const toLocale = (tag: string, region?: string) => {
  const locale = new Intl.Locale(tag);
  return {language: locale.language, region: region ?? locale.region};
};

export const device: Device = {
  osName: 'android',
  isIos,
  isBrowser: true,
  isTablet: Math.min(window.innerWidth, window.innerHeight) >= 600,
  model: 'Browser',
  modelId: 'browser',
  nativeVersion: app.expo.version,
  appId: app.expo.android.package,
  timeZone: () => Intl.DateTimeFormat().resolvedOptions().timeZone,
  locales: () => {
    const {locales = navigator.languages, region} = phoneFacts();
    return locales.map(tag => toLocale(tag, region));
  },
};
