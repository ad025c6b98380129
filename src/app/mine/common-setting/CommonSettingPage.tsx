import {useState} from 'react';
import {navigate} from '@/app/navigation/navigate';
import type {RouteWithoutParameters} from '@/app/navigation/routeTable';
import {FIREBASE_SCREEN_GENERAL_SETTING} from '@/constants/analytics';
import {t, useText, type TextKey} from '@/localization/catalogue';
import {AccountPage} from '../account-page/AccountPage';
import {LinkRow} from '../link-row/LinkRow';
import {SettingList} from '../link-row/SettingList';
import {ClearCacheRow} from './ClearCacheRow';
import {SendLogRow} from './SendLogRow';

enum SettingActionType {
  NavigationPage,
  ClearCache,
  SendLog,
}

type Entry = {title: TextKey; checkLogin: boolean} & (
  | {type: SettingActionType.NavigationPage; navigationTo: RouteWithoutParameters}
  | {type: SettingActionType.ClearCache | SettingActionType.SendLog}
);

const {NavigationPage, ClearCache, SendLog} = SettingActionType;

const SETTING_LIST: Entry[][] = [
  [
    {title: 'setting.multiLanguage', type: NavigationPage, checkLogin: false, navigationTo: 'LanguagePage'},
    {title: 'setting.calendar', type: NavigationPage, checkLogin: true, navigationTo: 'LessonReminderPage'},
    {title: 'setting.clearCache', type: ClearCache, checkLogin: false},
    {title: 'setting.sendLog', type: SendLog, checkLogin: true},
  ],
];

/** Language, reminders, room on the phone, and the log for the service. */
export function CommonSettingPage() {
  const text = useText();
  const [isBusy, setBusy] = useState(false);

  const renderRow = (entry: Entry) => {
    const row = {title: t(entry.title), checkLogin: entry.checkLogin};
    if (entry.type === NavigationPage) return <LinkRow {...row} onPress={() => navigate(entry.navigationTo)} />;
    const ActionRow = entry.type === ClearCache ? ClearCacheRow : SendLogRow;
    return <ActionRow {...row} onLoading={setBusy} />;
  };

  return (
    <AccountPage title={text.setting.common} firebaseScreen={FIREBASE_SCREEN_GENERAL_SETTING} showLoading={isBusy}>
      <SettingList sections={SETTING_LIST} renderRow={renderRow} />
    </AccountPage>
  );
}
