import {$api} from '../core/api';
import {Model} from '../core/Model';
import {path} from '../core/request';
import type {TestInfoRecord} from './testRecords';

/** The exercises of whole units. They are returned to the caller, but not stored. */
class ChapterTestModel extends Model<object> {
  protected initialState = {};

  getChapterTests = this.request((chapterId: number) =>
    $api.get<Pick<TestInfoRecord, 'testv2'>>(path`/courses/chapters/${chapterId}/tests`),
  );
}

export const chapterTestModel = new ChapterTestModel();
