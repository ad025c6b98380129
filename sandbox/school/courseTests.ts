import {adviceRecord, withAdvice, type Advice} from './advice.ts';
import {lessonsOf} from './catalogue.ts';
import {isFinished, type Progress} from './progress.ts';
import {summaryOf, withPart, type PartResult, type Summary} from './testResults.ts';

const STATUS = {open: 0, done: 1, inactive: 3};
const PASSED = 80;
type Results = {parts: PartResult[]; summary?: Summary; advice?: Advice};
const nothing: Results = {parts: []};

/** The tests at the end of courses and what is practised before them, for children who have the course. */
export class CourseTests {
  private readonly tests = new Map<string, Results>();
  private readonly reviews = new Map<string, Results>();
  private readonly progress: Progress;

  constructor(progress: Progress) {
    this.progress = progress;
  }

  /** Where the child stands with a course's test, as the service sends it. */
  summary(childId: number, courseId: number) {
    const {parts, summary, advice} = this.tests.get(`${childId} ${courseId}`) ?? nothing;
    const hasCourse = this.progress.enrolmentsOf(childId).some(course => course.courseId === courseId);
    const isDone = summary?.progress === 100;
    return {
      courseTestStatus: isDone ? STATUS.done : summary || hasCourse ? STATUS.open : STATUS.inactive,
      summary: {...summary, ...(advice && adviceRecord(courseId, advice))},
      reviewSummary: this.reviews.get(`${childId} ${courseId}`)?.summary,
      testDetails: parts.map(({testId, score}) => ({testId, score})),
      upgrade: isDone ? (summary.overall ?? 0) >= PASSED : null,
    };
  }

  /** Notes a finished part. After a test that was not passed, the advised lessons are to be learned again. */
  addResult(childId: number, courseId: number, result: PartResult, partCount: number, given: Advice = {}) {
    const before = this.tests.get(`${childId} ${courseId}`) ?? nothing;
    const advice = withAdvice(before.advice, given);
    const parts = withPart(before.parts, result);
    this.tests.set(`${childId} ${courseId}`, {parts, summary: summaryOf(parts, partCount), advice});
    if (this.summary(childId, courseId).upgrade !== false) return;
    for (const {id} of lessonsOf(courseId).filter(lesson => advice.relearn?.includes(lesson.id)))
      if (isFinished(this.progress.ofLesson(childId, id).status)) this.progress.change(childId, id, {status: 'reset'});
  }

  addReview(childId: number, courseId: number, result: PartResult, partCount: number) {
    const parts = withPart(this.reviews.get(`${childId} ${courseId}`)?.parts ?? [], result);
    this.reviews.set(`${childId} ${courseId}`, {parts, summary: summaryOf(parts, partCount)});
  }

  reset = (childId: number, courseId: number) => void this.tests.delete(`${childId} ${courseId}`);
}
