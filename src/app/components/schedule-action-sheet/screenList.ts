import type {ComponentType} from 'react';
import {AppointmentPage} from './AppointmentPage';
import {SchedulePage} from './SchedulePage';
import type {SheetRoutes} from './sheetNavigation';

type SheetScreen = {name: keyof SheetRoutes; component: ComponentType<never>};

/** The pages of the booking sheet. Their parameters reach them as properties. */
export const screenList: readonly SheetScreen[] = [
  {name: 'SchedulePage', component: SchedulePage},
  {name: 'AppointmentPage', component: AppointmentPage},
];
