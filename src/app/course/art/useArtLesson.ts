import {useState} from 'react';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {lessonModel} from '@/models/lesson/lessonModel';
import type {LessonRecord} from '@/models/lesson/lessonRecords';

const UNKNOWN: Partial<LessonRecord> = {};

/**
 * The lesson of a page: the one that its route names, else the one that was loaded last. Empty until it has loaded.
 * The page keeps it, since the model holds another lesson as soon as another page asks for one.
 */
export function useArtLesson(lessonId?: number) {
  const [lesson, setLesson] = useState(UNKNOWN);
  const {fetchState} = useFetch(
    async () => (lessonId === undefined ? lessonModel.state : (await lessonModel.getLesson(lessonId)).response),
    [lessonId],
    {onSuccess: setLesson},
  );
  return {lesson: fetchState.showContent ? lesson : UNKNOWN, fetchState};
}
