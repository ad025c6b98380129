import {render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {nowSeconds} from '@/utils/dates';
import {ReadCampLessonList} from './ReadCampLessonList';
import {readCampRights} from './readCampRights';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));

const LEVEL = 302;
const now = nowSeconds();
const member = {status: 0, serverTime: now, expiredAt: now + 86_400};
/** The service's status of a membership that rests for a while. */
const FROZEN = 1;

test.each([
  ['at its level', member, true, true],
  ['at another level', member, false, false],
  ['whose membership rests', {...member, status: FROZEN}, true, false],
  ['without a membership', undefined, true, false],
])('whether a child %s is offered the next picture book class', async (_, membership, isActive, isOffered) => {
  const next = {id: 5, name: 'Where is my sock?', courseId: LEVEL};
  const read = {id: 4, name: 'Good morning, Pip!', courseId: LEVEL};
  serve({
    'GET /s/receptions/v2/plans': {isAllow: true, plans: [{beginAt: now, endAt: now + 900, lessons: [next]}]},
    'GET /s/receptions/v2/timelines': [{receptionId: 1, lessonId: 4, courseId: LEVEL, status: 1, lessonDetail: read}],
    'GET /s/progress/courses/*': [],
    'GET /courseTests/summary': {},
    'GET /s/graphql': {data: {incomingAppointments: []}},
  });
  const rights = readCampRights(membership, {left: 0, frozen: 0, trialLeft: 0});
  render(<ReadCampLessonList courseId={LEVEL} rights={rights} isActive={isActive} />);
  await screen.findByText(read.name);
  expect(screen.queryAllByText(next.name)).toHaveLength(Number(isOffered));
});
