import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';
import {navigate, navigateAfresh} from '@/app/navigation/navigate';
import type {RouteEntry} from '@/app/navigation/routeTable';
import {onPhone} from '@/platform/browser/phoneFrame';

export const galleryRoutes: RouteEntry[] = [
  {
    name: 'WidgetGalleryPage',
    component: lazyPage(() => import('./GalleryPage').then(m => m.GalleryPage)),
    links: false,
  },
];

onPhone<string | undefined>('gallery', section => navigate('WidgetGalleryPage', {section: section ?? ''}));

// For those who try one page: it opens with whatever they give it.
onPhone<{name: 'WidgetGalleryPage'; params: object}>('open', ({name, params}) => navigateAfresh(name, params));
