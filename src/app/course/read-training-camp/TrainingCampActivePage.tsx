import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import type {Routes} from '@/app/navigation/routeTable';
import {userModel} from '@/models/user/userModel';
import {LessonListPage} from '../lesson-list-page/LessonListPage';

/** Begins a subject for a child who hasn't learned it yet, and shows its lessons. */
export function TrainingCampActivePage({appId, seriesId}: Routes['TrainingCampActivePage']) {
  const {fetchState} = useFetch(async () => {
    const {response} = await userModel.getUserInfo();
    if (response.userApps?.[appId]?.level) return;
    await userModel.activateSubject(appId);
    await userModel.getUserInfo();
  }, [appId]);
  return fetchState.showContent ? <LessonListPage appId={appId} seriesId={seriesId} /> : <BasePage {...fetchState} />;
}
