import {userModel} from '@/models/user/userModel';
import {storage, type StorageKey} from '@/utils/storage';

/** Says which test, and which part of it, a child works on. Kept work is found by the same values in the same order. */
export type WorkPlace<Work = unknown> = readonly (string | number | boolean | undefined)[] & {work?: Work};

const KEY: StorageKey<unknown> = 'storageTestWork';

function idOf(place: WorkPlace, childId = userModel.childId()) {
  return childId === undefined ? undefined : [childId, ...place].join();
}

/** What a child has done and not handed in when something more important came, such as its class. */
export const keptWork = {
  /** `childId` is for what may come after its child's sign-in has run out. */
  save<Work>(place: WorkPlace<Work>, work: Work, childId?: number) {
    const id = idOf(place, childId);
    if (id) storage.save(KEY, work, null, id);
  },
  load<Work>(place: WorkPlace<Work>) {
    const id = idOf(place);
    return id ? storage.load(KEY as StorageKey<Work>, id) : undefined;
  },
  remove(place: WorkPlace) {
    const id = idOf(place);
    if (id) storage.remove(KEY, id);
  },
};
