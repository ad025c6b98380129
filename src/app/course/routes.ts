import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    LessonListPage: AnyParams;
    LessonDetailPage: AnyParams;
    LevelListPage: AnyParams;
    UnitTestResultPage: AnyParams;
    UpgradeTestResultPage: AnyParams;
    GradeTestResultPage: AnyParams;
    CourseListPage: AnyParams;
    ClassBaseCoursePage: AnyParams;
    ClassEnlightenCoursePage: AnyParams;
    ClassGradeTestResultPage: AnyParams;
    SeriesCoursePage: AnyParams;
    ThemeCoursePage: AnyParams;
    ReachCourseLevelListPage: AnyParams;
    ReachBookPage: AnyParams;
    TeacherDetailPage: AnyParams;
    PianoAppointmentPage: AnyParams;
    AddScorePage: AnyParams;
    SearchScorePage: AnyParams;
    BookDetailPage: AnyParams;
    ScoreDetailPage: AnyParams;
    UploadScorePage: AnyParams;
    HomeActivityReadBookPage: AnyParams;
    TrainingCampActivePage: AnyParams;
    PianoSelectTeacherPage: AnyParams;
    ClassWordPage: AnyParams;
    PictureBookListenPage: AnyParams;
    BookListenPlayListPage: AnyParams;
  }
}

export const CourseRouteList: RouteEntry[] = [
  {name: 'LessonListPage', component: NotBuiltPage},
  {name: 'LessonDetailPage', component: NotBuiltPage},
  {name: 'LevelListPage', component: NotBuiltPage},
  {name: 'UnitTestResultPage', component: NotBuiltPage},
  {name: 'UpgradeTestResultPage', component: NotBuiltPage},
  {name: 'GradeTestResultPage', component: NotBuiltPage},
  {name: 'CourseListPage', component: NotBuiltPage},
  {name: 'ClassBaseCoursePage', component: NotBuiltPage},
  {name: 'ClassEnlightenCoursePage', component: NotBuiltPage},
  {name: 'ClassGradeTestResultPage', component: NotBuiltPage},
  {name: 'SeriesCoursePage', component: NotBuiltPage},
  {name: 'ThemeCoursePage', component: NotBuiltPage},
  {name: 'ReachCourseLevelListPage', component: NotBuiltPage},
  {name: 'ReachBookPage', component: NotBuiltPage},
  {name: 'TeacherDetailPage', component: NotBuiltPage},
  {name: 'PianoAppointmentPage', component: NotBuiltPage},
  {name: 'AddScorePage', component: NotBuiltPage},
  {name: 'SearchScorePage', component: NotBuiltPage},
  {name: 'BookDetailPage', component: NotBuiltPage},
  {name: 'ScoreDetailPage', component: NotBuiltPage},
  {name: 'UploadScorePage', component: NotBuiltPage},
  {name: 'HomeActivityReadBookPage', component: NotBuiltPage},
  {name: 'TrainingCampActivePage', component: NotBuiltPage},
  {name: 'PianoSelectTeacherPage', component: NotBuiltPage},
  {name: 'ClassWordPage', component: NotBuiltPage},
  {name: 'PictureBookListenPage', component: NotBuiltPage},
  {name: 'BookListenPlayListPage', component: NotBuiltPage},
];
