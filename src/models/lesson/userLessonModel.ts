import {TestType} from '@/constants/testType';
import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {LessonProgressRecord} from './lessonRecords';

const CACHE_MS = 5 * 60 * 1000;

/** The child's progress by lesson id, for each lesson that a screen has asked for. */
class UserLessonModel extends SignedInModel<Record<number, LessonProgressRecord | undefined>> {
  protected initialState: Record<number, LessonProgressRecord | undefined> = {};

  getLesson = this.request(
    (courseId: number, lessonId: number, useCache: boolean = false, withHomework: boolean = false) =>
      $api.get<LessonProgressRecord>(path`/s/progress/courses/${courseId}/lessons/${lessonId}`, {
        // A lesson that the child never began has an empty record. One that it began can't lose it.
        needs: this.state[lessonId]?.lessonId === undefined ? [] : ['lessonId'],
        query: {withHomework: Number(withHomework)},
        throttle: {duration: CACHE_MS, enable: useCache},
        inOrder: true,
        part: `${lessonId} ${withHomework}`,
      }),
    (state, {response}, _courseId, lessonId, _useCache, withHomework) => {
      // A reply that wasn't asked for the homework says nothing of it.
      const homework = withHomework ? response.homework : (response.homework ?? state[lessonId]?.homework);
      state[lessonId] = {...response, homework};
    },
  );

  /** A score that has just been saved. It stands until the next reply, also when none comes. */
  noteScore(lessonId: number, testType: TestType, category: string, score: number) {
    const summary = testType === TestType.Preview ? 'preTestSummary' : 'testSummary';
    this.change(state => {
      const progress = state[lessonId];
      state[lessonId] = {...progress, [summary]: {...progress?.[summary], [category]: score}};
    });
  }
}

export const userLessonModel = new UserLessonModel();
