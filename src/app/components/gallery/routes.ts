import type {RouteEntry} from '@/app/root/navigation';

/** The gallery is for those who build the app: phones have none. */
export const galleryRoutes: RouteEntry[] = [];
