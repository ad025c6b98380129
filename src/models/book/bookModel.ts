import {Model} from '../core/Model';

/** The picture books that were opened, by id. */
class BookModel extends Model<Record<number, object | undefined>> {
  protected initialState = {};

  /** The files that the books lead to are gone from the phone. */
  clearBookDetail = () => this.change(() => this.initialState);
}

export const bookModel = new BookModel();
