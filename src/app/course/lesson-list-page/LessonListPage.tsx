import {ComponentMiddleWare} from '@/app/components/subject/ComponentMiddleWare';
import type {Routes} from '@/app/root/navigation';
import {NotBuiltPage} from '@/app/root/NotBuiltPage';
import {EloquenceLessonList} from './eloquence/EloquenceLessonList';
import {EnglishSeriesLessonList} from '../english/lesson-list-page/EnglishSeriesLessonList';
import {ArtLessonList} from './art/ArtLessonList';
import {MathLessonList} from './math/MathLessonList';
import {MathK12LessonList} from './MathK12LessonList';
import {PlacementGate} from './PlacementGate';
import {ReadSpeculativeLessonList} from './ReadSpeculativeLessonList';

export type LessonListProps = Routes['LessonListPage'];

const SubjectLessonList = ComponentMiddleWare<LessonListProps>({
  english: EnglishSeriesLessonList,
  math: MathLessonList,
  art: ArtLessonList,
  eloquence: EloquenceLessonList,
  piano: NotBuiltPage,
  mathK12: MathK12LessonList,
  readSpeculative: ReadSpeculativeLessonList,
  readTrainingCamp: NotBuiltPage,
});

/** The lessons of a series, whatever its subject. */
export const LessonListPage = (props: LessonListProps) => (
  <PlacementGate appId={props.appId}>
    <SubjectLessonList {...props} />
  </PlacementGate>
);
