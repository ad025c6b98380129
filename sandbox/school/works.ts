import type {Booking, Bookings} from './bookings.ts';
import {subjectOfCourse} from './catalogue.ts';
import {once, readData} from './data.ts';
import {pick} from './timetable.ts';

/** Where a picture stands: the numbers are the service's. */
const WORK = {draft: 0, submitted: 1, teacherDraft: 2, teacherSubmitted: 3, commented: 4, again: 5};
type Work = {status: number; pictures: string[]; comment?: string; stars?: number};
type Comment = {teacher: string; subject: string; lesson: string; stars: number; text: string};

const comments = once(() => readData<{byTeachers: Comment[]}>('comments').byTeachers);

/** The pictures that children make for their art lessons. */
export class Works {
  private readonly changes = new Map<string, Work>();
  private readonly bookings: Bookings;

  constructor(bookings: Bookings) {
    this.bookings = bookings;
  }

  /** The work for a lesson; nothing where none was begun. All but the newest ones have their comment. */
  of(childId: number, lessonId: number): Work | undefined {
    const changed = this.changes.get(`${childId} ${lessonId}`);
    if (changed) return changed;
    const held = this.held(childId, lessonId);
    if (!held) return undefined;
    const {lesson} = held.slot;
    const isNew = held.slot.endAt + 5 * 24 * 3600 > Date.now() / 1000;
    if (isNew) return undefined;
    const own = comments().find(comment => comment.subject === 'art' && comment.lesson === lesson.nameEn);
    const {text, stars} = own ?? comments()[pick(comments().length, lessonId)]!;
    const status = pick(6, lessonId) === 0 ? WORK.again : WORK.commented;
    return {status, pictures: [lesson.coverUri], comment: text, stars};
  }

  change = (childId: number, lessonId: number, work: Work) => void this.changes.set(`${childId} ${lessonId}`, work);

  /** Where the newest work for a lesson stands, as the service sends it. */
  record(childId: number, lessonId: number) {
    const held = this.held(childId, lessonId);
    if (!held) return {};
    const {slot} = held;
    return {
      status: this.of(childId, lessonId)?.status,
      roomId: slot.id,
      lessonId,
      courseId: slot.lesson.chapter.course.id,
      teacherId: slot.teacher.id,
      studentId: childId,
    };
  }

  /** The class of the lesson that the child was in. */
  private held = (childId: number, lessonId: number): Booking | undefined =>
    this.bookings
      .finished(childId)
      .find(
        ({slot, isAbsent}) =>
          slot.lesson.id === lessonId && !isAbsent && subjectOfCourse(slot.lesson.chapter.course.id) === 'art',
      );
}
