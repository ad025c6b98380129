import {render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {userModel} from '@/models/user/userModel';
import {CurrentLevel} from './CurrentLevel';

test.each([
  ['that the child reads at as its own', 3, chain.course.activeLevel],
  ['that a parent only looks at as the one shown', 4, chain.course.currentLevel],
])('a reading camp names the level %s', async (_, level, label) => {
  serve({'GET /s/user': {id: 7, userApps: {[APP_IDS.READ_TRAINING_CAMP]: {level: 3}}}});
  await userModel.getUserInfo();
  render(
    <CurrentLevel
      course={{id: 5, level, name: 'Level'} as never}
      seriesId={CourseSeriesId.ReadTrainingCamp}
      appId={APP_IDS.READ_TRAINING_CAMP}
      onLevelChange={() => undefined}
    />,
  );
  expect(screen.getByRole('button').textContent).toContain(label);
});
