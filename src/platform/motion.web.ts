import type {PrefersStillness} from './motion.types';

export const prefersStillness: PrefersStillness = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
