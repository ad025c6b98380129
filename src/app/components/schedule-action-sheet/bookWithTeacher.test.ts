import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {APP_IDS} from '@/constants/subjects';
import {resetStore} from '@/models/core/Model';
import * as transport from '@/models/core/transport';
import {bookWithTeacher} from './bookWithTeacher';

const exchange = jest.spyOn(transport, 'exchange');
const lesson = {lessonId: 1, courseId: 2, appId: APP_IDS.ENGLISH, businessEntityId: BUSINESS_ENTITY_IDS.t_arvo_cn};

test('if another child is chosen while the length of a class is loading, the class is not booked', async () => {
  const getDuration = async () => {
    resetStore();
    return 1;
  };
  expect(await bookWithTeacher(lesson, 1_800_000_000, getDuration)).toBe(false);
  expect(exchange).not.toHaveBeenCalled();
});
