import {findPackage} from './products.ts';
import {DAY, dayOf} from './timetable.ts';

/** An activity that began two weeks ago and runs for another month, as the date texts of the static host. */
function window() {
  const today = dayOf(Date.now() / 1000);
  const text = (time: number) => new Date(time * 1000).toISOString();
  return {beginTime: text(today - 14 * DAY), endTime: text(today + 30 * DAY)};
}
const firstLessons = (courseId: number, count: number) =>
  Array.from({length: count}, (_, index) => courseId * 1000 + index + 1);

/** The summer courses: who learns a course and has bought the product is offered lessons of the next one. */
export const summerCourses = () => ({
  thinkingList: [
    {
      ...window(),
      productId: findPackage('thinking-48')!.id,
      course: {197: {courseId: 199, lessonIds: firstLessons(199, 4)}},
    },
  ],
  artList: [],
});

/** One art lesson a week, in turn. */
export const artActivities = () => ({
  art: [
    {
      ...window(),
      type: 'LessonLoop',
      course: {171: {courseId: 172, productId: findPackage('art-48')!.id, lessonIds: firstLessons(172, 3)}},
    },
  ],
});
