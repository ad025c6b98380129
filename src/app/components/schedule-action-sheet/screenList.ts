import type {ComponentType} from 'react';
import {SchedulePage} from './SchedulePage';
import type {SheetPageParams, SheetRoutes} from './sheetNavigation';

type SheetScreen = {name: keyof SheetRoutes; component: ComponentType<SheetPageParams & never>};

/** The pages of the booking sheet. Their parameters reach them as properties. */
export const screenList: readonly SheetScreen[] = [{name: 'SchedulePage', component: SchedulePage}];
