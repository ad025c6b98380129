import {render} from '@testing-library/react';
import {GradeTestResultPage} from './GradeTestResultPage';

const mockReplace = jest.fn();
jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({replace: mockReplace})}));

test('after the final test of a class at school, its own result page opens', () => {
  const SCHOOL_COURSE = 5;
  render(<GradeTestResultPage courseId={SCHOOL_COURSE} />);
  expect(mockReplace.mock.calls).toEqual([['ClassGradeTestResultPage', {courseId: SCHOOL_COURSE}]]);
});
