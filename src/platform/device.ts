import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';
import {getCalendars, getLocales} from 'expo-localization';
import {Platform} from 'react-native';
import app from '../../app.json';
import type {Device} from './device.types';

export const isIos = Platform.OS === 'ios';

export const device: Device = {
  osName: isIos ? 'ios' : 'android',
  isIos,
  isBrowser: false,
  isTablet: ExpoDevice.deviceType === ExpoDevice.DeviceType.TABLET,
  model: ExpoDevice.modelName ?? '',
  modelId: ExpoDevice.modelId ?? '',
  nativeVersion: Application.nativeApplicationVersion ?? app.expo.version,
  appId: Application.applicationId ?? app.expo.android.package,
  timeZone: () => getCalendars()[0]?.timeZone ?? Intl.DateTimeFormat().resolvedOptions().timeZone,
  locales: () =>
    getLocales().map(locale => ({language: locale.languageCode ?? '', region: locale.regionCode ?? undefined})),
};
