import type {Child} from '../world.ts';
import {coursesOf} from './catalogue.ts';
import type {Progress} from './progress.ts';
import {SUBJECTS, subjectKeyOf, subjectOf, type SubjectKey} from './subjects.ts';

/** The series that a new child of a subject begins in. */
const FIRST_SERIES: Record<SubjectKey, number> = {
  english: 1,
  art: 17,
  thinking: 39,
  speech: 33,
  piano: 35,
  math: 38,
  'chinese-reading': 56,
  'picture-books': 41,
};
const OLD_THINKING = 24;

/**
 * A child gets the course of its level, or the nearest below that is taught. English also keeps the level with the child.
 * A child who has a level keeps it.
 */
export function placeChild(child: Child, appId: number, level: number, progress: Progress) {
  const entry = (child.userApps[appId] ??= {level: 0, version: 1});
  if (!entry.level) {
    const key = subjectKeyOf(appId)!;
    const seriesId = key === 'thinking' && !entry.version ? OLD_THINKING : FIRST_SERIES[key];
    const courses = coursesOf(subjectOf(key).businessType).filter(one => one.seriesId === seriesId && one.published);
    const course = courses.findLast(one => one.level <= level) ?? courses[0]!;
    entry.level = course.level;
    progress.enrol(child.id, {courseId: course.id, enabled: true, active: true});
  }
  if (appId === SUBJECTS.english.appId) child.level = entry.level;
}
