import {render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {WorksLink, type FinishedLinkProps} from './FinishedLinks';

test.each([undefined, null, 9])('an art work whose status is %s can be handed in', worksReviewStatus => {
  const held = {lesson: {}, course: {}, worksReviewStatus} as FinishedLinkProps['held'];
  render(<WorksLink held={held} pageType="" />);
  expect(screen.getByText(chain.artSchedule.submit)).toBeTruthy();
});
