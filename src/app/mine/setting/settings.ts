import type {RouteWithoutParameters} from '@/app/navigation/routeTable';
import type {TextKey} from '@/localization/catalogue';

export enum SettingActionType {
  NavigationPage,
  LogOut,
  Permission,
  CheckUpdate,
  BackgroundPlay,
}

export type SettingEntry = {title: TextKey; checkLogin: boolean} & (
  | {type: SettingActionType.NavigationPage; navigationTo: RouteWithoutParameters}
  | {type: Exclude<SettingActionType, SettingActionType.NavigationPage>}
);

const {NavigationPage, LogOut, Permission, BackgroundPlay} = SettingActionType;

export const SETTING_LIST: SettingEntry[][] = [
  [
    {
      title: 'setting.accountSecurity',
      type: NavigationPage,
      checkLogin: true,
      navigationTo: 'AccountSecurityPage',
    },
  ],
  [
    {title: 'setting.message', type: Permission, checkLogin: false},
    {title: 'setting.backgroundPlay', type: BackgroundPlay, checkLogin: false},
    {title: 'setting.system', type: NavigationPage, checkLogin: false, navigationTo: 'SystemPermissionPage'},
    {title: 'setting.common', type: NavigationPage, checkLogin: false, navigationTo: 'CommonSettingPage'},
  ],
  [{title: 'setting.aboutUs', type: NavigationPage, checkLogin: false, navigationTo: 'AboutUsPage'}],
  [{title: 'setting.logout', type: LogOut, checkLogin: true}],
];
