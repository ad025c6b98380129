import {$api} from '../core/api';
import {SignedInModel} from '../passport/SignedInModel';
import {TextbookStatus, type TextbookRecord} from './animationRecords';

type Textbooks = readonly TextbookRecord[];

/** The courses that the child may watch as videos, also those that have ended. */
class BookVideoModel extends SignedInModel<Textbooks> {
  protected initialState: Textbooks = [];

  getBookVideoList = this.request(
    () => $api.get<{results: TextbookRecord[]}>('/s/textbooks', {needs: ['results'], inOrder: true}),
    (_, {response}) => response.results,
  );
}

export const bookVideoModel = new BookVideoModel();

export const isOwnedCourse = (textbooks: Textbooks, courseId?: number) =>
  textbooks.some(textbook => textbook.courseId === courseId && textbook.status === TextbookStatus.Open);
