import type {OnWheelZoom} from './wheelZoom.types';

export const onWheelZoom: OnWheelZoom = () => () => undefined;
