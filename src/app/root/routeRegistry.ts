import {authRoutes} from '@/app/authenticate/routes';
import {registerPreload, type RouteEntry} from './navigation';

/** Every screen that can be opened by name. */
export const routeRegistry: RouteEntry[] = [...authRoutes];

for (const {name, component} of routeRegistry) if (component.preload) registerPreload(name, component.preload);
