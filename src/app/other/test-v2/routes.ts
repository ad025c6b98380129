import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';
import type {RouteEntry} from '@/app/navigation/routeTable';
import type {APP_IDS} from '@/constants/subjects';
import type {TestType} from '@/constants/tests';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    /** Teacher and room are those of the class that the homework belongs to, `appId` is its subject. */
    TestPageV2: {
      courseId: number;
      lessonId: number;
      testType?: TestType;
      teacherId?: number;
      roomId?: number;
      appId?: APP_IDS;
    };
  }
}

export const testV2Routes: RouteEntry[] = [
  {
    name: 'TestPageV2',
    component: lazyPage(() => import('./main-page/TestPageV2').then(m => m.TestPageV2)),
    links: {
      courseId: 'number',
      lessonId: 'number',
      testType: 'number?',
      teacherId: 'number?',
      roomId: 'number?',
      appId: 'number?',
    },
  },
];
