import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {HomeworkTile} from '@/app/components/lessons/lesson-actions/HomeworkTile';
import type {Routes} from '@/app/navigation/routeTable';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {LessonTiles} from './LessonTiles';
import {linesOf, ObjectiveSection} from './ObjectiveSection';
import {SubjectLesson} from './SubjectLesson';

/** A lesson of Chinese reading. */
export function ReadSpeculativeLessonDetail(props: Routes['LessonDetailPage']) {
  const {courseId, lessonId} = props;
  const text = useText();
  return (
    <SubjectLesson appId={APP_IDS.READ_SPECULATIVE} route={props}>
      {({lesson: {description}, testRecord, finishedClass}) => (
        <>
          <SectionHeading isInLesson title={text.lesson.practice} />
          <LessonTiles>
            <HomeworkTile appId={APP_IDS.READ_SPECULATIVE} {...{courseId, lessonId, testRecord, finishedClass}} />
          </LessonTiles>
          <ObjectiveSection isNumbered title="知识目标" contents={linesOf(description)} />
        </>
      )}
    </SubjectLesson>
  );
}
