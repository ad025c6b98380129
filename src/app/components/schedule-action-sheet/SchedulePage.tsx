import {useEffect, useState} from 'react';
import {APP_IDS} from '@/constants/subjects';
import {scheduleModel} from '@/models/schedule/scheduleModel';
import {BasePage} from '../kit/base-page/BasePage';
import {useFetch} from '../kit/hooks/useFetch';
import {ClassChoice} from './ClassChoice';
import type {SheetPageParams} from './sheetNavigation';
import {prepareSchedule, type Teaching} from './teaching';

/** Where a class is chosen: a new one, which is paid on the next page, or another time for a booked one. */
export function SchedulePage({appId = APP_IDS.ENGLISH, ...params}: SheetPageParams) {
  const [teaching, setTeaching] = useState<Teaching>();
  const {fetchState} = useFetch(() => prepareSchedule({appId, ...params}), [], {onSuccess: setTeaching});
  useEffect(() => scheduleModel.clearSchedules, []);
  return (
    <BasePage isChildComponent loadingType="system" {...fetchState}>
      {teaching && <ClassChoice {...params} appId={appId} teaching={teaching} />}
    </BasePage>
  );
}
