import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const CORRECTED_PAGE = '/homework/corrected.svg';

const MARKED_PHOTO = '/homework/marked.svg';
const TEACHERS_VOICE = '/sounds/great.mp3';

type Review = {text: string; stars: number; hasPicture: boolean; isRevised: boolean};

type HomeworkReview = {text: string; stars: number; hasVoice: boolean; hasPicture: boolean; isRefused: boolean};

/** The phone frame makes the save of a test fail and plays the teacher who looks at texts and homework. */
export default function testControls(service: Service, {school: {answers}}: World) {
  service.http.post('/phone/tests/fail-save', () => {
    answers.failsNextSave = true;
    return {};
  });
  service.http.post<{Body: Review}>('/phone/tests/review', ({body}, reply) => {
    const {text, stars, hasPicture, isRevised} = body;
    const isReviewed = answers.review({
      text: text || undefined,
      stars,
      picture: hasPicture ? CORRECTED_PAGE : undefined,
      revised: isRevised ? undefined : '',
    });
    return reply.code(isReviewed ? 200 : 404).send({});
  });
  service.http.post<{Body: HomeworkReview}>('/phone/tests/review-homework', ({body}, reply) => {
    const {text, stars, hasVoice, hasPicture, isRefused} = body;
    const isReviewed = answers.reviewHomework({
      text,
      isRefused,
      voice: hasVoice ? TEACHERS_VOICE : undefined,
      picture: hasPicture ? MARKED_PHOTO : undefined,
      scores: {
        standingPosture: stars,
        pronunciation: stars,
        emotion: 3,
        accuracy: stars,
        fluency: 2,
        logic: 3,
        language: stars,
      },
    });
    return reply.code(isReviewed ? 200 : 404).send({});
  });
}
