import {fields, oneOf} from '../fields.ts';
import {Refusal, type Service} from '../service.ts';

/** Scores that differ from lesson to lesson and stay as they are. */
const score = (lessonId: number, place: number) => 58 + ((lessonId * 17 + place * 23) % 43);

function summary(lessonId: number, categories: string[]) {
  const scores = categories.map((_, place) => score(lessonId, place));
  const overall = Math.round(scores.reduce((sum, one) => sum + one, 0) / scores.length);
  return {overall, ...Object.fromEntries(categories.map((name, place) => [name, scores[place]]))};
}

/** What the child has reached in each lesson. */
export default function lessonProgress(service: Service) {
  service.get(
    '/s/progress/courses/:courseId/lessons/:lessonId',
    {query: fields({withHomework: oneOf(0, 1)})},
    ({params}) => {
      const lessonId = Number(params.lessonId);
      if (!Number.isInteger(lessonId)) throw new Refusal('invalid.request', 'the lesson’s id must be a number');
      return {
        lessonId,
        status: 'done',
        preTestProgress: 100,
        preTestSummary: summary(lessonId, ['video', 'word', 'speaking']),
        testProgress: 100,
        testSummary: summary(lessonId + 1, ['listening', 'vocabulary', 'reading', 'pronunciation', 'spelling']),
        reviewTestProgress: 100,
        reviewTestSummary: summary(lessonId + 2, ['listening', 'vocabulary', 'reading']),
      };
    },
  );
}
