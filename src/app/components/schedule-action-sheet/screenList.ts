import type {ComponentType} from 'react';
import {AppointmentPage} from './AppointmentPage';
import {PianoSchedulePage} from './PianoSchedulePage';
import {SchedulePage} from './SchedulePage';
import type {SheetRoutes} from './sheetNavigation';
import {TeacherPage} from './TeacherPage';
import {TeacherSchedulePage} from './TeacherSchedulePage';

type SheetScreen = {name: keyof SheetRoutes; component: ComponentType<never>};

/** The pages of the booking sheet. Their parameters reach them as properties. */
export const screenList: readonly SheetScreen[] = [
  {name: 'SchedulePage', component: SchedulePage},
  {name: 'AppointmentPage', component: AppointmentPage},
  {name: 'TeacherPage', component: TeacherPage},
  {name: 'TeacherSchedulePage', component: TeacherSchedulePage},
  {name: 'PianoSchedulePage', component: PianoSchedulePage},
];
