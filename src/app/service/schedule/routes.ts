import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    SchedulePage: AnyParams;
    UnitReportPage: AnyParams;
    ClassedReportPage: AnyParams;
    CommentPage: AnyParams;
    ClassLessonDetailPage: AnyParams;
    ReachClassedReportPage: AnyParams;
    ReadingClassedReportPage: AnyParams;
    AbsentPage: AnyParams;
    TeacherMarkingPage: AnyParams;
  }
}

export const scheduleRoutes: RouteEntry[] = [
  {name: 'SchedulePage', component: NotBuiltPage},
  {name: 'UnitReportPage', component: NotBuiltPage},
  {name: 'ClassedReportPage', component: NotBuiltPage},
  {name: 'CommentPage', component: NotBuiltPage},
  {name: 'ClassLessonDetailPage', component: NotBuiltPage},
  {name: 'ReachClassedReportPage', component: NotBuiltPage},
  {name: 'ReadingClassedReportPage', component: NotBuiltPage},
  {name: 'AbsentPage', component: NotBuiltPage},
  {name: 'TeacherMarkingPage', component: NotBuiltPage},
];
