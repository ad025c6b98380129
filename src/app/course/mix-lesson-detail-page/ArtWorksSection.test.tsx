import {fireEvent, render, screen} from '@testing-library/react';
import {Toast} from '@/app/components/kit/toast/Toast';
import * as navigation from '@/app/navigation/navigate';
import {WORKS_STATUS} from '@/constants/homework';
import {LessonStatus} from '@/constants/lessons';
import {artAndMath} from '@/localization/texts/artAndMath';
import {ArtWorksSection} from './ArtWorksSection';

const open = jest.spyOn(navigation, 'navigate').mockImplementation();
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const {submit, waitComments, lookupComments, resubmit, submitTips, absentTips, review} = artAndMath.art.lesson;

const inClass = {isAbsent: false, roomId: 7, teacherId: 8, studentId: 9};
const draw = (work: Parameters<typeof ArtWorksSection>[0]['work'], lessonStatus?: LessonStatus) =>
  render(<ArtWorksSection work={work} courseId={171} lessonId={171001} lessonStatus={lessonStatus} />);
const press = (name: string) => fireEvent.click(screen.getByRole('button', {name: new RegExp(`^${name}`)}));

test.each([
  [undefined, submit, 'SubmitPage'],
  [WORKS_STATUS.STUDENT_SUBMIT, submit, 'SubmitPage'],
  [WORKS_STATUS.TEACHER_DRAFT, waitComments, 'CommentsPage'],
  [WORKS_STATUS.COMMENT_READY, lookupComments, 'CommentsPage'],
  [WORKS_STATUS.RESUBMIT, resubmit, 'CommentsPage'],
])('a picture with the status %s has the button %s', (status, title, page) => {
  draw({...inClass, status}, LessonStatus.Done);
  press(title);
  const params = page === 'SubmitPage' ? {courseId: 171, lessonId: 171001, teacherId: 8} : {worksReviewStatus: status};
  expect(open).toHaveBeenCalledWith(page, expect.objectContaining({roomId: 7, ...params}));
  press(review);
  expect(open).toHaveBeenLastCalledWith('StepVideoPage', {lessonId: 171001});
});

test('before the class the buttons say what they wait for', () => {
  draw({isAbsent: true});
  press(submit);
  press(review);
  expect(toast.mock.calls).toEqual([[submitTips], [absentTips]]);
  expect(open).not.toHaveBeenCalled();
});
