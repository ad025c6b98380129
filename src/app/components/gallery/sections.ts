import type {ComponentType} from 'react';
import {lazyPage} from '@/app/root/lazyPage';

/** `isPage`: the section fills the screen and draws its own bar. */
export type Section = {name: string; component: ComponentType; isPage?: boolean};

/** What the gallery shows, by the name that opens it. Each section lies in a file of its own. */
export const sections: Section[] = [
  {name: 'Buttons', component: lazyPage(() => import('./sections/Buttons').then(m => m.Buttons))},
  {name: 'Messages', component: lazyPage(() => import('./sections/Messages').then(m => m.Messages))},
  {name: 'Sheets', component: lazyPage(() => import('./sections/Sheets').then(m => m.Sheets))},
  {name: 'Agreement', component: lazyPage(() => import('./sections/Agreement').then(m => m.Agreement))},
  {name: 'Page states', component: lazyPage(() => import('./sections/PageStates').then(m => m.PageStates))},
  {
    name: 'Bar over the page',
    component: lazyPage(() => import('./sections/FloatingBar').then(m => m.FloatingBar)),
    isPage: true,
  },
  {name: 'Pictures', component: lazyPage(() => import('./sections/Pictures').then(m => m.Pictures))},
  {name: 'Phone', component: lazyPage(() => import('./sections/PhoneServices').then(m => m.PhoneServices))},
];
