import {$api} from '../core/api';
import {path} from '../core/request';
import {SignedInModel} from '../passport/SignedInModel';

/** How long the child has read since it signed in, in seconds. */
class BookReadTimeModel extends SignedInModel<{time: number}> {
  protected initialState = {time: 0};

  saveBookReadTime = this.request(
    (bookId: number, seconds: number) => $api.post(path`/s/progress/books/${bookId}/reports`, {body: {time: seconds}}),
    (state, _, __, seconds) => {
      state.time += seconds;
    },
  );
}

export const bookReadTimeModel = new BookReadTimeModel();
