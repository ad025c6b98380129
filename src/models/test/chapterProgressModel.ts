import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';
import type {LessonProgressRecord} from '../lesson/lessonRecords';

/** How the child did in the exercises of whole units. Whoever asks reads the answer. */
class ChapterProgressModel extends SignedInModel<object> {
  protected initialState = {};

  getChapterTestResult = this.request((courseId: number, chapterId: number) =>
    $api.get<Pick<LessonProgressRecord, 'testProgress' | 'testSummary'>>(
      path`/s/progress/courses/${courseId}/chapters/${chapterId}/testSummary`,
    ),
  );
}

export const chapterProgressModel = new ChapterProgressModel();
