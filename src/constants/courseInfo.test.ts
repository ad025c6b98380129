import {BASE_COURSE_INFO} from './courseInfo';
import {CourseId} from './courses';

test('a level is described the same in both English courses', () => {
  const {Starter, English1v1Starter, BaseLevel3, English1v1Level3, BaseLevel12, English1v1Level12} = CourseId;
  const lines = (...ids: CourseId[]) => ids.map(id => [BASE_COURSE_INFO[id]?.length, BASE_COURSE_INFO[id]?.[0]]);
  expect(lines(Starter, English1v1Starter)).toEqual(Array(2).fill([3, 'courseInfo.starter_1']));
  expect(lines(BaseLevel3, English1v1Level3)).toEqual(Array(2).fill([5, 'courseInfo.base_level_3_1']));
  expect(lines(BaseLevel12, English1v1Level12)).toEqual(Array(2).fill([2, 'courseInfo.base_level_12_1']));
});
