import {lessonsOf} from './catalogue.ts';
import {teachers} from './teachers.ts';
import {DAY, dayOf, weekdayOf} from './timetable.ts';

const STATUS = {inPlan: 0, appointed: 1, canceled: 2, finished: 3};
/** Saturday and Wednesday. */
const weekDays = {hybrid: 6, onSite: 3};

const klasses = [
  {
    id: 9001,
    name: '向日葵一班',
    schoolName: '海边小学',
    seriesId: 18,
    courseId: 881,
    klassCategory: 1,
    status: 0,
    slots: [{weekDay: weekDays.hybrid, localTeacherId: 504}],
  },
  {
    id: 9002,
    name: '小蜗牛启蒙班',
    schoolName: '山坡幼儿园',
    seriesId: 26,
    courseId: 882,
    klassCategory: 2,
    status: 0,
    slots: [{weekDay: weekDays.onSite, localTeacherId: 507}],
  },
  {
    id: 9003,
    name: '去年的一班',
    schoolName: '海边小学',
    seriesId: 18,
    courseId: 881,
    klassCategory: 1,
    status: 1,
    slots: [],
  },
];
/** Felix goes to school. */
const pupils = [10024];

export const schoolClassesOf = (childId: number) => (pupils.includes(childId) ? klasses : []);

/** A teacher of such a class. */
export const localTeacher = (id: number) => {
  const teacher = teachers().find(one => one.id === id);
  return teacher && {id, username: teacher.nickname, headerSmall: teacher.headerSmall};
};

/** The classes of a timetable that take place: they were held, or the next one is fixed. */
export const takesPlace = ({scheduleStatus}: {scheduleStatus: number}) =>
  scheduleStatus === STATUS.finished || scheduleStatus === STATUS.appointed;

/**
 * One lesson a week: five were held and the third was cancelled, the next one is fixed, the others are planned. The last
 * lesson of a unit takes place, since the app reminds of its practice.
 */
export function schoolTimetable(classId: number) {
  const klass = klasses.find(({id}) => id === classId);
  const weekDay = klass?.slots[0]?.weekDay;
  if (!klass || weekDay === undefined) return [];
  const today = dayOf(Date.now() / 1000);
  const daysToNext = (weekDay - weekdayOf(today) + 7) % 7 || 7;
  const held = 6;
  return lessonsOf(klass.courseId).map(({id, chapter}, index) => {
    const status = index === 2 ? 'canceled' : index < held ? 'finished' : index === held ? 'appointed' : 'inPlan';
    return {
      lessonId: id,
      courseId: chapter.course.id,
      beginAt: today + (daysToNext + (index - held) * 7) * DAY + 10 * 3600,
      scheduleStatus: STATUS[status],
    };
  });
}
