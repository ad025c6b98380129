import {Model} from '../core/Model';

/** Whether the child is in the classroom, where nothing may disturb. */
class ClassroomModel extends Model<{isEnter: boolean}> {
  protected initialState = {isEnter: false};

  enter(isEnter: boolean) {
    this.change(state => {
      state.isEnter = isEnter;
    });
  }
}

export const classroomModel = new ClassroomModel();
