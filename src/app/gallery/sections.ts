import type {ComponentType} from 'react';
import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';

const files = require.context('./sections', false, /\.tsx$/, 'lazy');

function toSection(file: string) {
  const [, component, page] = /^\.\/(\w+)(\.page)?\.tsx$/.exec(file)!;
  return {
    name: component.replace(/\B[A-Z]/g, letter => ` ${letter.toLowerCase()}`),
    component: lazyPage(async () => (await files<Promise<Record<string, ComponentType>>>(file))[component]),
    /** The section fills the screen and draws its own bar. */
    isPage: page !== undefined,
  };
}

/**
 * What the gallery shows: each file of `sections`, which exports a component of its own name. `SmallWidgets.tsx` is
 * opened as "Small widgets"; `Tabs.page.tsx` fills the screen.
 */
export const sections = files.keys().map(toSection);
