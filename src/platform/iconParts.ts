import type {ReactElement} from 'react';
import {unstable_createElement as createElement} from 'react-native';

declare module 'react-native' {
  /** Browsers only: an element of the page that takes the app's styles. */
  export function unstable_createElement(tag: string, props: object): ReactElement;
}

/** What line icons are made of in a browser, which needs no library to draw them (see metro.config.js). */
export const Svg = (props: object) => createElement('svg', props);
export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const Line = 'line';
export const Path = 'path';
export const Polygon = 'polygon';
export const Polyline = 'polyline';
export const Rect = 'rect';
