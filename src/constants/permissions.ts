import type {Permission} from '@/platform/permissions.types';

export const PERMISSION_CAMERA: Permission = {android: 'android.permission.CAMERA', ios: 'camera'};
export const PERMISSION_AUDIO: Permission = {android: 'android.permission.RECORD_AUDIO', ios: 'microphone'};
export const PERMISSION_READ_CALENDAR: Permission = {android: 'android.permission.READ_CALENDAR'};
export const PERMISSION_WRITE_CALENDAR: Permission = {android: 'android.permission.WRITE_CALENDAR', ios: 'calendars'};
export const PERMISSION_PHOTO_LIBRARY: Permission = {ios: 'photoLibrary'};
export const PERMISSION_WRITE_EXTERNAL_STORAGE: Permission = {android: 'android.permission.WRITE_EXTERNAL_STORAGE'};
export const PERMISSION_READ_PHONE_STATE: Permission = {android: 'android.permission.READ_PHONE_STATE'};
export const PERMISSION_POST_NOTIFICATIONS: Permission = {android: 'android.permission.POST_NOTIFICATIONS'};
