import {CourseRouteList} from '@/app/course/routes';
import {MINE_ROUTE_LIST} from '@/app/mine/routes';
import {AUTH_ROUTE_LIST} from '@/app/authenticate/routes';
import {galleryRoutes} from '@/app/gallery/routes';
import {WEB_ROUTE_LIST} from '@/app/components/web-page/routes';
import {mallRoutes} from '@/app/other/mall/routes';
import {placementRoutes} from '@/app/other/mix-placement/routes';
import {serviceRoutes} from '@/app/service/routes';
import {scheduleRoutes} from '@/app/service/schedule/routes';
import {offlineTestRoutes} from '@/app/other/english/offline-class-test/routes';
import {messageScreenList} from '@/app/other/message/routes';
import {pictureBookRoutes} from '@/app/other/english/picture-book/routes';
import {testRoutes} from '@/app/other/english/test/routes';
import {CANCELLATION_ROUTE_LIST} from '@/app/other/cancellation/routes';
import {offlineHomeworkRoutes} from '@/app/other/english/offline-class-homework/routes';
import {channelRoutes} from '@/app/other/channel/routes';
import {artRoutes} from '@/app/course/art/routes';
import {testV2Routes} from '@/app/other/test-v2/routes';
import {animationRoutes} from '@/app/animation/routes';
import {registerRoutes, type RouteEntry} from '@/app/navigation/routeTable';

/** Every screen that can be opened by name above the four tabs. */
export const routeRegistry: RouteEntry[] = [
  ...CourseRouteList,
  ...MINE_ROUTE_LIST,
  ...AUTH_ROUTE_LIST,
  ...WEB_ROUTE_LIST,
  ...mallRoutes,
  ...placementRoutes,
  ...serviceRoutes,
  ...scheduleRoutes,
  ...offlineTestRoutes,
  ...messageScreenList,
  ...pictureBookRoutes,
  ...testRoutes,
  ...CANCELLATION_ROUTE_LIST,
  ...offlineHomeworkRoutes,
  ...channelRoutes,
  ...artRoutes,
  ...testV2Routes,
  ...animationRoutes,
  ...galleryRoutes,
];

registerRoutes(routeRegistry);
