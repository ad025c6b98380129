import {APP_IDS} from '@/constants/subjects';
import {wayOf} from './useSendForm';

test.each([
  [APP_IDS.ENGLISH, 3, 'survey'],
  [APP_IDS.MATH, 0, 'survey'],
  [APP_IDS.PIANO, 0, 'lessons'],
  [APP_IDS.MATH_K12, 0, 'report'],
  [APP_IDS.READ_TRAINING_CAMP, 0, 'survey'],
  [APP_IDS.READ_TRAINING_CAMP, -1, 'report'],
] as const)('subject %d with the English level %d leads to the %s', (appId, level, way) => {
  expect(wayOf(appId, level)).toBe(way);
});
