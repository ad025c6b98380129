import type {Orientation} from './orientation.types';
import {tellPhone} from './phoneFrame';

export const orientation: Orientation = {
  lock: to => tellPhone('orientation', to),
  unlock: () => tellPhone('orientation', 'default'),
};
