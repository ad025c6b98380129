import {CHILD_IDS} from '../seed.ts';
import {lessonsOf} from './catalogue.ts';
import {SERIES} from './subjects.ts';
import {teachers} from './teachers.ts';
import {DAY, dayOf, weekdayOf} from './timetable.ts';

/** The states of a lesson in the timetable, and of a whole class. */
const STATUS = {inPlan: 0, appointed: 1, canceled: 2, finished: 3};
const CLASS_STATUS = {running: 0, completed: 1};
/** Hybrid classes also have a teacher on a screen. */
const CATEGORY = {hybrid: 1, onSite: 2};
/** Saturday and Wednesday. */
const weekDays = {hybrid: 6, onSite: 3};

const klasses = [
  {
    id: 9001,
    name: '向日葵一班',
    schoolName: '海边小学',
    seriesId: SERIES.schoolGeneral,
    courseId: 881,
    klassCategory: CATEGORY.hybrid,
    status: CLASS_STATUS.running,
    slots: [{weekDay: weekDays.hybrid, localTeacherId: 504}],
  },
  {
    id: 9002,
    name: '小蜗牛启蒙班',
    schoolName: '山坡幼儿园',
    seriesId: SERIES.schoolStarter,
    courseId: 882,
    klassCategory: CATEGORY.onSite,
    status: CLASS_STATUS.running,
    slots: [{weekDay: weekDays.onSite, localTeacherId: 507}],
  },
  {
    id: 9003,
    name: '去年的一班',
    schoolName: '海边小学',
    seriesId: SERIES.schoolGeneral,
    courseId: 881,
    klassCategory: CATEGORY.hybrid,
    status: CLASS_STATUS.completed,
    slots: [],
  },
];
/** Only Felix goes to classes at a school. */
export const schoolClassesOf = (childId: number) => (childId === CHILD_IDS.felix ? klasses : []);

/** A teacher of such a class. */
export const localTeacher = (id: number) => {
  const teacher = teachers().find(one => one.id === id);
  return teacher && {id, username: teacher.nickname, headerSmall: teacher.headerSmall};
};

/** The classes of a timetable that take place: they were held, or the next one is fixed. */
export const takesPlace = ({scheduleStatus}: {scheduleStatus: number}) =>
  scheduleStatus === STATUS.finished || scheduleStatus === STATUS.appointed;

/**
 * One lesson a week. Of the first six, the third was cancelled and the others were held. The seventh is fixed, and all
 * further ones are only planned. The last lesson of a unit must not be the cancelled one, since the app reminds the
 * family of its practice.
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
