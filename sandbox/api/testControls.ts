import type {Service} from '../service.ts';
import type {World} from '../world.ts';

const CORRECTED_PAGE = '/homework/corrected.svg';

type Review = {text: string; stars: number; hasPicture: boolean; isRevised: boolean};

/** The phone frame makes the save of a test fail and plays the teacher who looks at texts. */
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
}
