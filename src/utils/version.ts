import {device} from '@/platform/device';

/** 1 when the first version is newer, -1 when the second is; a missing version compares equal to all. */
export function compareVersion(first?: string, second?: string) {
  if (!first || !second) return 0;
  const [a, b] = [first, second].map(version => version.split('.').map(Number));
  for (let i = 0; i < Math.max(a.length, b.length); i += 1) {
    const [x, y] = [a[i] ?? 0, b[i] ?? 0];
    if (x > y) return 1;
    if (x < y) return -1;
  }
  return 0;
}

/** The native app offers all subjects, and the newer forms of several screens, from 4.0.0 on. */
export const isMixVersion = () => compareVersion(device.nativeVersion, '4.0.0') >= 0;
