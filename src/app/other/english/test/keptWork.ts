import type {TestType} from '@/constants/tests';
import {userModel} from '@/models/user/userModel';
import {storage, type StorageKey} from '@/utils/storage';
import type {ComboWork} from './test-template/comboTemplate';

const KEY: StorageKey<ComboWork> = 'storageTestWork';

export type WorkPlace = {
  testType: TestType;
  courseId: number;
  lessonId?: number;
  comboId: number;
  /** Its questions are others than those of the whole combo. */
  isMistakeMode: boolean;
};

const idOf = ({testType, courseId, lessonId, comboId, isMistakeMode}: WorkPlace) =>
  [userModel.state.id, testType, courseId, lessonId, comboId, isMistakeMode].join();

/** What a child had not handed in when its class began. */
export const keptWork = {
  save: (place: WorkPlace, work: ComboWork) => void storage.save(KEY, work, null, idOf(place)),
  load: (place: WorkPlace) => storage.load(KEY, idOf(place)),
  remove: (place: WorkPlace) => storage.remove(KEY, idOf(place)),
};
