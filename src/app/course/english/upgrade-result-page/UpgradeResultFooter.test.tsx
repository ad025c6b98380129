import {render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {UpgradeResultFooter} from './UpgradeResultFooter';

const {startNextLevel, gradeTestRelearn, review, retest} = chain.testResult;
const passed = {passed: true, justFinished: true, isActiveCourse: true};

test.each([
  ['it has just passed', passed, [startNextLevel, review]],
  ['it had passed before', {...passed, justFinished: false}, [review]],
  ['it has passed the test of another level than its own', {...passed, isActiveCourse: false}, [review]],
  ['it has failed', {...passed, passed: false}, [retest]],
  ['it has failed and has lessons to learn again', {...passed, passed: false, hasRelearnLesson: true}, [gradeTestRelearn, retest]], // prettier-ignore
])('where a child can go from the result of its level: %s', (_, result, ways) => {
  const press = () => undefined;
  render(
    <UpgradeResultFooter
      hasRelearnLesson={false}
      {...result}
      onRelearnPress={press}
      onNextLevelPress={press}
      onRetestPress={press}
      onReviewPress={press}
    />,
  );
  expect(screen.getAllByRole('button').map(({textContent}) => textContent)).toEqual(ways);
});
