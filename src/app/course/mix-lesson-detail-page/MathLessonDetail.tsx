import CirclePlay from 'lucide-react-native/icons/circle-play';
import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {playLessonVideo, useIsWatched} from '@/app/components/lessons/lesson-actions/lessonVideos';
import {PracticeTile} from '@/app/components/lessons/PracticeTile';
import type {Routes} from '@/app/navigation/routeTable';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {getWholeUrl} from '@/utils/urls';
import {LessonTiles} from './LessonTiles';
import {ObjectiveSection} from './ObjectiveSection';
import {SubjectLesson} from './SubjectLesson';

/** A lesson may have several videos, so each is known by its address. */
function PreviewVideoTile({title, address}: {title: string; address: string}) {
  const isWatched = useIsWatched('preview', address);
  return (
    <PracticeTile
      icon={CirclePlay}
      title={title}
      state={isWatched ? 'done' : 'open'}
      onPress={() => playLessonVideo('preview', address, address)}
    />
  );
}

/** A lesson of thinking. */
export function MathLessonDetail(props: Routes['LessonDetailPage']) {
  const text = useText();
  return (
    <SubjectLesson appId={APP_IDS.MATH} route={props} sheet={{isPeriodCourse: props.isSummerActivity}}>
      {({lesson: {previewHDWithName = [], mathExt}}) => (
        <>
          <SectionHeading isInLesson title={text.lesson.previewVideo} />
          <LessonTiles>
            {previewHDWithName.map(({name, uri}, index) => (
              <PreviewVideoTile key={index} title={name} address={getWholeUrl(uri)} />
            ))}
          </LessonTiles>
          {mathExt?.objectives?.map(({title, text: contents, images}, index) => (
            <ObjectiveSection key={index} title={title} contents={contents} images={images} />
          ))}
        </>
      )}
    </SubjectLesson>
  );
}
