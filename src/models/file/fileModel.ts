import {Model} from '../core/Model';

/** The files that a lesson or book needs on this phone: how many there are, and how many have come. */
class FileModel extends Model<{totalFileCount: number; downloadFileCount: number}> {
  protected initialState = {totalFileCount: 0, downloadFileCount: 0};

  setTotalFileCount(count: number) {
    this.change(state => {
      state.totalFileCount = count;
    });
  }

  setDownloadFileCount(count: number) {
    this.change(state => {
      state.downloadFileCount = count;
    });
  }

  resetDownloadFileCount() {
    this.setDownloadFileCount(0);
  }
}

export const fileModel = new FileModel();
