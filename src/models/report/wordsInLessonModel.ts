import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';

/** How well the child says a word, from 0 to 1. */
type WordRate = {vocabulary: string; rate?: number};

/** The words of a lesson's exercises, in their order. */
class WordsInLessonModel extends SignedInModel<readonly WordRate[]> {
  protected initialState: readonly WordRate[] = [];

  getWordsInLesson = this.request(
    (courseId: number, lessonId: number) =>
      $api.list<WordRate>(path`/s/progress/courses/${courseId}/lessons/${lessonId}/tests/vocabulary`),
    (_, {response}) => response,
  );
}

export const wordsInLessonModel = new WordsInLessonModel();
