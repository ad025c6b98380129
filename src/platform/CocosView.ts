import {requireNativeComponent} from 'react-native';
import type {CocosViewProps} from './cocosView.types';

export const CocosView = requireNativeComponent<CocosViewProps>('CocosView');
