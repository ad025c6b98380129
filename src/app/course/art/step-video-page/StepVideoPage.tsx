import {useMemo, useState} from 'react';
import {LayoutAnimation} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import type {Routes} from '@/app/navigation/routeTable';
import {getLessonName} from '@/utils/lessonNames';
import {stepFilms} from '../lessonFiles';
import {useArtLesson} from '../useArtLesson';
import {StepShapes} from './StepShapes';
import {StepVideos} from './StepVideos';

/** How the picture of an art lesson is drawn, film by film, to follow after the class. */
export function StepVideoPage({lessonId}: Routes['StepVideoPage']) {
  const {lesson, fetchState} = useArtLesson(lessonId);
  const steps = useMemo(() => stepFilms(lesson), [lesson]);
  const [wantsFull, setFull] = useState(false);
  // Only the player has a way out of the full screen.
  const isFull = wantsFull && steps.length > 0;
  const showFull = (next: boolean) => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.linear);
    setFull(next);
  };
  return (
    <BasePage
      {...fetchState}
      shapes={<StepShapes />}
      navBarProps={{title: getLessonName(lesson.name)}}
      direction={isFull ? 'landscape' : 'portrait'}
      hideNavBar={isFull}
      hideSafeAreaView={isFull}>
      <StepVideos key={steps[0]?.uri} steps={steps} isFull={isFull} onFullChange={showFull} />
    </BasePage>
  );
}
