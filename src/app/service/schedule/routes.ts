import type {RouteEntry} from '@/app/navigation/routeTable';
import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';
import type {CourseSeriesId} from '@/constants/courses';
import type {LessonType} from '@/constants/lessons';
import type {RoomTypeId} from '@/constants/roomTypes';
import type {APP_IDS} from '@/constants/subjects';
import type {AppointmentHistoryRecord, ReportedClass} from '@/models/appointment/appointmentRecords';

declare module '@/app/navigation/routeTable' {
  interface Routes {
    SchedulePage: undefined;
    UnitReportPage: {
      data: {course: {id: number; seriesId: CourseSeriesId}; lesson: {id: number}; roomId: number; appId?: APP_IDS};
    };
    ClassedReportPage: ReportedClass & {
      appId: APP_IDS;
      review?: AppointmentHistoryRecord['review'];
      /** Has the picture of a thinking lesson. */
      lessonDetail?: AppointmentHistoryRecord['lessonDetail'];
      /** Piano only. */
      teacherId?: number;
    };
    /** English unless a subject is given. */
    CommentPage: {appointmentId: number; appId?: APP_IDS};
    ClassLessonDetailPage: {lessonId: number; classId?: number};
    ReachClassedReportPage: ReportedClass;
    /** Messages open it too, and they know the room only. */
    ReadingClassedReportPage: Pick<ReportedClass, 'roomId'> & Partial<ReportedClass>;
    AbsentPage: {
      lesson: {id: number};
      course: {id: number; seriesId: CourseSeriesId};
      appId: APP_IDS;
      lessonType?: LessonType;
      roomTypeId?: RoomTypeId;
    };
    TeacherMarkingPage: undefined;
  }
}

export const scheduleRoutes: RouteEntry[] = [
  {name: 'SchedulePage', component: lazyPage(() => import('./SchedulePage').then(m => m.SchedulePage))},
  {
    name: 'UnitReportPage',
    component: lazyPage(() => import('./reports/UnitReportPage').then(m => m.UnitReportPage)),
    links: false,
  },
  {
    name: 'ClassedReportPage',
    component: lazyPage(() => import('./reports/ClassedReportPage').then(m => m.ClassedReportPage)),
    links: false,
  },
  {
    name: 'CommentPage',
    component: lazyPage(() => import('./reports/CommentPage').then(m => m.CommentPage)),
    links: {appointmentId: 'number', appId: 'number?'},
  },
  {
    name: 'ClassLessonDetailPage',
    component: lazyPage(() => import('./on-site/ClassLessonDetailPage').then(m => m.ClassLessonDetailPage)),
    links: {lessonId: 'number', classId: 'number?'},
  },
  {
    name: 'ReachClassedReportPage',
    component: lazyPage(() => import('./reports/ReachClassedReportPage').then(m => m.ReachClassedReportPage)),
    links: false,
  },
  {
    name: 'ReadingClassedReportPage',
    component: lazyPage(() => import('./reports/ReadingClassedReportPage').then(m => m.ReadingClassedReportPage)),
    links: {roomId: 'number', beginAt: 'number?', endAt: 'number?'},
  },
  {name: 'AbsentPage', component: lazyPage(() => import('./notices/AbsentPage').then(m => m.AbsentPage)), links: false},
  {
    name: 'TeacherMarkingPage',
    component: lazyPage(() => import('./notices/TeacherMarkingPage').then(m => m.TeacherMarkingPage)),
  },
];
