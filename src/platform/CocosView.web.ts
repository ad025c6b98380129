import type {CocosViewProps} from './cocosView.types';

export const CocosView = (_: CocosViewProps) => null;
