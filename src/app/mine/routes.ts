import type {RouteEntry} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';

declare module '@/app/root/navigation' {
  interface Routes {
    SettingPage: AnyParams;
    EditProfilePage: AnyParams;
    CouponPage: AnyParams;
    LanguagePage: AnyParams;
    AboutUsPage: AnyParams;
    LessonReminderPage: AnyParams;
    ConsumptionPage: AnyParams;
    CashAccountPage: AnyParams;
    PeriodDetailPage: AnyParams;
    ScholarshipPage: AnyParams;
    StarterGuidePage: AnyParams;
    AccountSecurityPage: AnyParams;
    CommonSettingPage: AnyParams;
    SystemPermissionPage: AnyParams;
    SharePosterPage: AnyParams;
    MyFollowedTeacherPage: AnyParams;
    RecommendGiftPage: AnyParams;
    RecommendGiftPage2: AnyParams;
  }
}

export const MINE_ROUTE_LIST: RouteEntry[] = [
  {name: 'SettingPage', component: NotBuiltPage},
  {name: 'EditProfilePage', component: NotBuiltPage},
  {name: 'CouponPage', component: NotBuiltPage},
  {name: 'LanguagePage', component: NotBuiltPage},
  {name: 'AboutUsPage', component: NotBuiltPage},
  {name: 'LessonReminderPage', component: NotBuiltPage},
  {name: 'ConsumptionPage', component: NotBuiltPage},
  {name: 'CashAccountPage', component: NotBuiltPage},
  {name: 'PeriodDetailPage', component: NotBuiltPage},
  {name: 'ScholarshipPage', component: NotBuiltPage},
  {name: 'StarterGuidePage', component: NotBuiltPage},
  {name: 'AccountSecurityPage', component: NotBuiltPage},
  {name: 'CommonSettingPage', component: NotBuiltPage},
  {name: 'SystemPermissionPage', component: NotBuiltPage},
  {name: 'SharePosterPage', component: NotBuiltPage},
  {name: 'MyFollowedTeacherPage', component: NotBuiltPage},
  {name: 'RecommendGiftPage', component: NotBuiltPage},
  {name: 'RecommendGiftPage2', component: NotBuiltPage},
];
