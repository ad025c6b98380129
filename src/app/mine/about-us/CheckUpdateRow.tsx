import {codePushManager} from '@/app/components/app-update/codePushManager';
import {updateManager} from '@/app/components/app-update/updateManager';
import {LinkRow} from '../link-row/LinkRow';

/** Looks for a newer app, then for a newer script, and tells the parent what came of it. */
export const CheckUpdateRow = ({title}: {title: string}) => (
  <LinkRow title={title} onPress={() => updateManager.checkAppUpdate(true, codePushManager.syncCodePush)} />
);
