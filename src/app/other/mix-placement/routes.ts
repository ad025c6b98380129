import {NotBuiltPage} from '@/app/components/kit/lazy-page/NotBuiltPage';
import type {RouteEntry} from '@/app/navigation/routeTable';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    PlacementPage: AnyParams;
    UserInfoPage: AnyParams;
    PlacementSurveyPage: AnyParams;
    StudyContentPage: AnyParams;
    TestGuidePage: AnyParams;
    PlacementTestPage: AnyParams;
    PlacementResultPage: AnyParams;
  }
}

export const placementRoutes: RouteEntry[] = [
  {name: 'PlacementPage', component: NotBuiltPage},
  {name: 'UserInfoPage', component: NotBuiltPage},
  {name: 'PlacementSurveyPage', component: NotBuiltPage},
  {name: 'StudyContentPage', component: NotBuiltPage},
  {name: 'TestGuidePage', component: NotBuiltPage},
  {name: 'PlacementTestPage', component: NotBuiltPage},
  {name: 'PlacementResultPage', component: NotBuiltPage},
];
