import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {LessonProgressRecord} from '../lesson/lessonRecords';

/** The child's results in the exercises of whole units. They are returned to the caller, but not stored. */
class ChapterProgressModel extends SignedInModel<object> {
  protected initialState = {};

  getChapterTestResult = this.request((courseId: number, chapterId: number) =>
    $api.get<Pick<LessonProgressRecord, 'testProgress' | 'testSummary'>>(
      path`/s/progress/courses/${courseId}/chapters/${chapterId}/testSummary`,
    ),
  );
}

export const chapterProgressModel = new ChapterProgressModel();
