import type {ComponentType} from 'react';
import {lazyPage} from '@/app/root/lazyPage';

/** `isPage`: the section fills the screen and draws its own bar. */
export type Section = {name: string; component: ComponentType; isPage?: boolean};

/** What the gallery shows, by the name that opens it. Each section lies in a file of its own. */
export const sections: Section[] = [
  {name: 'Buttons', component: lazyPage(() => import('./sections/Buttons').then(m => m.Buttons))},
  {name: 'Messages', component: lazyPage(() => import('./sections/Messages').then(m => m.Messages))},
  {name: 'Sheets', component: lazyPage(() => import('./sections/Sheets').then(m => m.Sheets))},
  {name: 'Small widgets', component: lazyPage(() => import('./sections/SmallWidgets').then(m => m.SmallWidgets))},
  {name: 'Lists', component: lazyPage(() => import('./sections/Lists').then(m => m.Lists)), isPage: true},
  {
    name: 'Signed out',
    component: lazyPage(() => import('../go-login-page/GoLoginPage').then(m => m.GoLoginPage)),
    isPage: true,
  },
  {name: 'Agreement', component: lazyPage(() => import('./sections/Agreement').then(m => m.Agreement))},
  {name: 'Web page', component: lazyPage(() => import('./sections/WebPages').then(m => m.WebPages))},
  {name: 'Sharing', component: lazyPage(() => import('./sections/Sharing').then(m => m.Sharing))},
  {name: 'Test results', component: lazyPage(() => import('./sections/TestResults').then(m => m.TestResults))},
  {name: 'Page states', component: lazyPage(() => import('./sections/PageStates').then(m => m.PageStates))},
  {name: 'Page that loads', component: lazyPage(() => import('./sections/Loads').then(m => m.Loads)), isPage: true},
  {
    name: 'Bar over the page',
    component: lazyPage(() => import('./sections/FloatingBar').then(m => m.FloatingBar)),
    isPage: true,
  },
  {name: 'Sideways', component: lazyPage(() => import('./sections/Sideways').then(m => m.Sideways)), isPage: true},
  {name: 'Avatars', component: lazyPage(() => import('./sections/Avatars').then(m => m.Avatars))},
  {name: 'Wheel picker', component: lazyPage(() => import('./sections/WheelPicker').then(m => m.WheelPicker))},
  {name: 'Tabs', component: lazyPage(() => import('./sections/Tabs').then(m => m.Tabs)), isPage: true},
  {
    name: 'Date filter',
    component: lazyPage(() => import('./sections/DateFilter').then(m => m.DateFilter)),
    isPage: true,
  },
  {
    name: 'Notices and pictures',
    component: lazyPage(() => import('./sections/Notices').then(m => m.Notices)),
    isPage: true,
  },
  {name: 'Carousel', component: lazyPage(() => import('./sections/Carousel').then(m => m.Carousel)), isPage: true},
  {name: 'Radar chart', component: lazyPage(() => import('./sections/RadarCharts').then(m => m.RadarCharts))},
  {name: 'Gift egg', component: lazyPage(() => import('./sections/GiftEgg').then(m => m.GiftEgg))},
  {name: 'Dropdowns', component: lazyPage(() => import('./sections/Dropdowns').then(m => m.Dropdowns))},
  {name: 'Pictures', component: lazyPage(() => import('./sections/Pictures').then(m => m.Pictures))},
  {name: 'Updates', component: lazyPage(() => import('./sections/Updates').then(m => m.Updates))},
  {name: 'Phone', component: lazyPage(() => import('./sections/PhoneServices').then(m => m.PhoneServices))},
  {name: 'Videos', component: lazyPage(() => import('./sections/Videos').then(m => m.Videos))},
  {
    name: 'Downloads',
    component: lazyPage(() => import('./sections/Downloads').then(m => m.Downloads)),
    isPage: true,
  },
  {name: 'All by name', component: lazyPage(() => import('./sections/Names').then(m => m.Names))},
];
