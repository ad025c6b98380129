import type {View} from 'react-native';

/** Keeps keyboard, fingers and screen readers from all that a view holds. */
export type SetInert = (view: View | null, isInert: boolean) => void;
