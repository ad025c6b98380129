import {SignedInModel} from '../passport/SignedInModel';

/** The lessons whose film couldn't be played since the app was opened: it holds up nothing that follows it. */
class FailedFilmModel extends SignedInModel<Record<number, boolean | undefined>> {
  protected initialState: Record<number, boolean | undefined> = {};

  note(lessonId: number) {
    this.change(state => {
      state[lessonId] = true;
    });
  }
}

export const failedFilmModel = new FailedFilmModel();
