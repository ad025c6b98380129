import {userModel} from '@/models/user/userModel';
import {storage, type StorageKey} from '@/utils/storage';

/** Says which test, and which part of it, a child works on. Kept work is found by the same values in the same order. */
export type WorkPlace<Work = unknown> = readonly (string | number | boolean | undefined)[] & {work?: Work};

const KEY: StorageKey<unknown> = 'storageTestWork';

const idOf = (place: WorkPlace) => [userModel.state.id, ...place].join();

/** What a child has done and not handed in when something more important came, such as its class. */
export const keptWork = {
  save: <Work>(place: WorkPlace<Work>, work: Work) => void storage.save(KEY, work, null, idOf(place)),
  load: <Work>(place: WorkPlace<Work>) => storage.load(KEY as StorageKey<Work>, idOf(place)),
  remove: (place: WorkPlace) => storage.remove(KEY, idOf(place)),
};
