import {useState} from 'react';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import type {Routes} from '@/app/navigation/routeTable';
import {usePageNavigation} from '@/app/navigation/usePageNavigation';
import {useText} from '@/localization/catalogue';
import {ReachLevelTabs} from './ReachLevelTabs';
import {ReachUnitGrid} from './ReachUnitGrid';

/** Chooses another level and unit of the advanced courses for the list that opened the page. */
export function ReachCourseLevelListPage({courseId, changeUnit}: Routes['ReachCourseLevelListPage']) {
  const text = useText();
  const {goBack} = usePageNavigation();
  const [selectedId, setSelectedId] = useState(courseId);
  const choose = (unitIndex: number) => {
    changeUnit(selectedId, unitIndex);
    goBack();
  };
  return (
    <BasePage showContent navBarProps={{title: text.course.reachCourseLevel}}>
      <ReachLevelTabs courseId={selectedId} onChange={setSelectedId} />
      <ReachUnitGrid courseId={selectedId} onChoose={choose} />
    </BasePage>
  );
}
