import {render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {WorksLink, type FinishedLinkProps} from './FinishedLinks';

const UNKNOWN_STATUS = 9;

test.each([undefined, null, UNKNOWN_STATUS])('an art work whose status is %s can be handed in', worksReviewStatus => {
  const finished = {lesson: {}, course: {}, worksReviewStatus} as FinishedLinkProps['finished'];
  render(<WorksLink finished={finished} pageType="" />);
  expect(screen.getByText(chain.artSchedule.submit)).toBeTruthy();
});
