import {ComponentMiddleWare} from '@/app/components/subject/ComponentMiddleWare';
import type {Routes} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';
import {EnglishLevelList} from './EnglishLevelList';

export type LevelListProps = Routes['LevelListPage'];

/** Where a parent chooses another level of a series. */
export const LevelListPage = ComponentMiddleWare<LevelListProps>({
  english: EnglishLevelList,
  math: NotBuiltPage,
  art: NotBuiltPage,
  eloquence: NotBuiltPage,
  mathK12: NotBuiltPage,
  readSpeculative: NotBuiltPage,
  readTrainingCamp: NotBuiltPage,
});
