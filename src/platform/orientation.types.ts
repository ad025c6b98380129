export type Orientation = {
  lock: (to: 'portrait' | 'landscape') => void;
  unlock: () => void;
};
