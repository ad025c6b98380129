import {adviceRecord, withAdvice, type Advice} from './advice.ts';
import {lessonsOf} from './catalogue.ts';
import {isFinished, withPart, type PartResult, type Progress, type Scores} from './progress.ts';

const STATUS = {open: 0, done: 1, inactive: 3};
const PASSED = 80;
type Result = {summary: Scores; advice?: Advice; parts: {testId: number; score: number}[]; isDone: boolean};

/** The tests at the end of courses, for children who have the course. */
export class CourseTests {
  private readonly results = new Map<string, Result>();
  private readonly progress: Progress;

  constructor(progress: Progress) {
    this.progress = progress;
  }

  /** Where the child stands with a course's test, as the service sends it. */
  summary(childId: number, courseId: number) {
    const result = this.results.get(`${childId} ${courseId}`);
    const hasCourse = this.progress.enrolmentsOf(childId).some(course => course.courseId === courseId);
    if (!result) return {courseTestStatus: hasCourse ? STATUS.open : STATUS.inactive, summary: {}, testDetails: []};
    const {summary: scores, advice = {}, parts: testDetails, isDone} = result;
    const summary = {...scores, ...adviceRecord(courseId, advice)};
    const upgrade = isDone ? (scores.overall ?? 0) >= PASSED : null;
    return {courseTestStatus: isDone ? STATUS.done : STATUS.open, summary, testDetails, upgrade};
  }

  /** Notes a finished part. After a test that was not passed, the advised lessons are to be learned again. */
  addResult(
    childId: number,
    courseId: number,
    {testId, partCount, relearn, redo, ...part}: PartResult & Advice & {testId: number; partCount: number},
  ) {
    const before = this.results.get(`${childId} ${courseId}`);
    const {summary, parts} = before ?? {summary: {}, parts: []};
    const advice = withAdvice(before?.advice, {relearn, redo});
    const newParts = [...parts.filter(one => one.testId !== testId), {testId, score: part.score}];
    const result = {summary: withPart(summary, part), advice, parts: newParts, isDone: newParts.length >= partCount};
    this.results.set(`${childId} ${courseId}`, result);
    if (!result.isDone || result.summary.overall! >= PASSED) return;
    for (const {id} of lessonsOf(courseId).filter(lesson => advice.relearn?.includes(lesson.id)))
      if (isFinished(this.progress.ofLesson(childId, id).status)) this.progress.change(childId, id, {status: 'reset'});
  }

  reset = (childId: number, courseId: number) => void this.results.delete(`${childId} ${courseId}`);
}
