import {SignedInModel} from '../passport/SignedInModel';

/** The lessons whose video could not be played since the app was started. Such a video doesn't block the next steps. */
class FailedVideoModel extends SignedInModel<Record<number, boolean | undefined>> {
  protected initialState: Record<number, boolean | undefined> = {};

  note(lessonId: number) {
    this.change(state => {
      state[lessonId] = true;
    });
  }
}

export const failedVideoModel = new FailedVideoModel();
