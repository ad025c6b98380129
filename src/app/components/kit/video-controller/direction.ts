import {orientation} from '@/platform/orientation';

export enum DirectionType {
  LANDSCAPE = 0,
  PORTRAIT = 1,
}

export const lockDirection = (direction?: DirectionType) =>
  orientation.lock(direction === DirectionType.LANDSCAPE ? 'landscape' : 'portrait');
