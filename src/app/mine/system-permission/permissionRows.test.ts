import {permissions} from '@/platform/permissions';
import type {PermissionStatus} from '@/platform/permissions.types';
import {PERMISSION_ROWS, readGrants} from './permissionRows';

test.each<[PermissionStatus, PermissionStatus, {all: boolean; some: boolean}]>([
  ['granted', 'granted', {all: true, some: true}],
  ['granted', 'denied', {all: false, some: true}],
  ['limited', 'unavailable', {all: false, some: false}],
])('whether the calendar shows as allowed: reading is %s, writing is %s', async (read, write, grants) => {
  jest
    .spyOn(permissions, 'check')
    .mockImplementation(async ({android}) => (android === 'android.permission.READ_CALENDAR' ? read : write));
  expect(await readGrants(PERMISSION_ROWS.find(({key}) => key === 'calendar')!)).toEqual(grants);
});
