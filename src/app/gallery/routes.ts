import type {RouteEntry} from '@/app/navigation/routeTable';

/** The gallery is for those who build the app: phones have none. */
export const galleryRoutes: RouteEntry[] = [];
