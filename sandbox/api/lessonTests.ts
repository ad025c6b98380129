import {fields, integer, json, list, number, oneOf, optional, text} from '../fields.ts';
import {findCourse, findLesson, findUnit} from '../school/catalogue.ts';
import type {PartResult, TestKind} from '../school/progress.ts';
import {courseTestOf, testOf} from '../school/tests.ts';
import {pick} from '../school/timetable.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

/** What the child answered in one part of a test, kept as it came. */
type Answers = {testId: number; lessonId?: number; status?: number};

const WAITS_FOR_TEACHER = 0;

/** The homework that a teacher looks at belongs to no category. */
const adviceOf = ({lessonIds, testLessonIds}: {lessonIds?: number[]; testLessonIds?: number[]}) => ({
  relearn: lessonIds,
  redo: testLessonIds,
});
const resultOf = ({category = '', score = 0}: Partial<PartResult>) => ({category: category || 'homework', score});

/** The exercises of lessons and the tests of courses, with what the child has answered. */
export default function lessonTests(service: Service, world: World) {
  const {school} = world;
  const saved = world.of('lessonTests', () => new Map<string, Answers[]>());
  const save = (key: string, answers: Answers) =>
    saved.set(key, [...(saved.get(key) ?? []).filter(({testId}) => testId !== answers.testId), answers]);

  const noCache = oneOf(0, 1);
  service.get(
    '/courses/lessons/:id/tests',
    {query: fields({filterBy: oneOf('preClass', 'postClass'), noCache})},
    ({params, query}) => {
      const found = testOf(Number(params.id), {preClass: query.filterBy === 'preClass'});
      if (!found) throw new Refusal('course.lesson.not.match');
      return found;
    },
  );
  service.get('/courses/chapters/:id/tests', {}, ({params}) => {
    const unit = findUnit(Number(params.id));
    if (!unit) throw new Refusal('course.lesson.not.match');
    // That of the last unit is still being written.
    const isLast = findCourse(unit.lessons[0]!.chapter.course.id)?.chapters.at(-1) === unit;
    return {testv2: isLast ? [] : [{id: unit.id, name: unit.name}]};
  });
  service.get('/courses/:id/tests', {query: fields({noCache})}, ({params}) => {
    const found = courseTestOf(Number(params.id));
    if (!found) throw new Refusal('course.id.not.found.in.cache');
    return found;
  });

  const body = {
    testSummary: fields({
      category: optional(text()),
      score: optional(number()),
      seconds: optional(number()),
      fluency: optional(number()),
    }),
    tests: json<Answers>({type: 'object', required: ['testId'], properties: {testId: {type: 'integer'}}}),
  };
  const advice = {lessonIds: optional(list(integer())), testLessonIds: optional(list(integer()))};
  const ofLesson = '/s/progress/courses/:courseId/lessons/:lessonId';
  const places: [string, TestKind][] = [
    ['preTests', 'preTest'],
    ['tests', 'test'],
  ];
  for (const [place, kind] of places) {
    const preClass = kind === 'preTest';
    service.get(
      `${ofLesson}/${place}/last`,
      {},
      ({params, child}) => saved.get([child.id, kind, params.lessonId].join()) ?? [],
    );
    service.post(
      `${ofLesson}/${place}`,
      {body: fields({...body, ...(!preClass && advice), appId: optional(integer())})},
      ({params, body: {testSummary, tests, ...given}, child}) => {
        const lessonId = Number(params.lessonId);
        const test = testOf(lessonId, {preClass});
        if (!test) throw new Refusal('course.lesson.not.match');
        const isHomework = test.testv2.length > 0;
        school.progress.addResult(child.id, lessonId, kind, resultOf(testSummary), isHomework ? 1 : test.tests.length);
        if (!preClass) school.progress.advise(child.id, lessonId, adviceOf(given));
        const answers = {...tests, lessonId, ...(isHomework && {status: WAITS_FOR_TEACHER})};
        save([child.id, kind, lessonId].join(), answers);
      },
    );
  }
  service.post(`${ofLesson}/retests`, {}, ({params, child}) => {
    saved.delete([child.id, 'test', params.lessonId].join());
    school.progress.change(child.id, Number(params.lessonId), {testProgress: 0, testSummary: undefined});
    school.progress.advise(child.id, Number(params.lessonId));
  });

  const ofCourse = '/s/progress/courses/:courseId/courseTests';
  const courseKey = (childId: number, courseId: string) => [childId, 'course', courseId].join();
  service.get(ofCourse, {}, ({params, child}) => saved.get(courseKey(child.id, params.courseId!))?.at(-1) ?? {});
  service.get(`${ofCourse}/summary`, {}, ({params, child}) =>
    school.courseTests.summary(child.id, Number(params.courseId)),
  );
  service.get(`${ofCourse}/fluency`, {}, ({params}) => ({fluency: 60 + pick(400, Number(params.courseId)) / 10}));
  service.post(
    ofCourse,
    {body: fields({...body, ...advice})},
    ({params, body: {testSummary, tests, ...given}, child}) => {
      const courseId = Number(params.courseId);
      const partCount = courseTestOf(courseId)?.tests.length;
      if (!partCount) throw new Refusal('course.id.not.found.in.cache');
      const result = {...resultOf(testSummary), testId: tests.testId, partCount, ...adviceOf(given)};
      school.courseTests.addResult(child.id, courseId, result);
      save(courseKey(child.id, params.courseId!), tests);
    },
  );
  service.post(`${ofCourse}/reset`, {}, ({params, child}) => {
    school.courseTests.reset(child.id, Number(params.courseId));
    saved.delete(courseKey(child.id, params.courseId!));
  });

  service.get('/courses/lessons/:id/homework', {}, ({params}) => findLesson(Number(params.id))?.homework ?? []);
  const files = {homeworkVoice: optional(text()), homeworkVideo: optional(text()), homeworkImage: optional(text())};
  service.post(`${ofLesson}/homework`, {body: fields(files)}, ({params, body: handedIn, child}) => {
    const lessonId = Number(params.lessonId);
    const {homework} = school.progress.ofLesson(child.id, lessonId);
    school.progress.change(child.id, lessonId, {homework: {...homework, ...handedIn}});
  });
}
