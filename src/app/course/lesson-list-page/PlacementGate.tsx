import type {ReactNode} from 'react';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {RoutePage} from '@/app/components/kit/lazy-page/RoutePage';
import {APP_IDS} from '@/constants/subjects';
import {useModel} from '@/models/core/Model';
import {useIsLogin} from '@/models/passport/tokenModel';
import {userModel} from '@/models/user/userModel';

type Props = {appId: APP_IDS; children: ReactNode};

/** Shows a subject's lessons to children who have a level in it. The others are placed first. */
export function PlacementGate({appId, children}: Props) {
  const isLogin = useIsLogin();
  const isPlaced = useModel(userModel, ({userApps}) => {
    const entry = userApps?.[appId];
    return appId === APP_IDS.PIANO ? entry !== undefined : Boolean(entry?.level);
  });
  const {fetchState} = useFetch(async () => isLogin && (await userModel.getUserInfo(true)), [isLogin]);

  if (isPlaced) return children;
  if (!fetchState.showContent) return <BasePage {...fetchState} />;
  return <RoutePage name="UserInfoPage" />;
}
