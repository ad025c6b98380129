import * as navigation from '@/app/navigation/navigate';
import {chain} from '@/localization/catalogue';
import {Toast} from '../../kit/toast/Toast';
import {openArtWork} from './artWork';

/** The service's statuses of a child's picture. */
const [DRAFT, IN_REVIEW, REVIEWED, TO_DO_AGAIN] = [0, 2, 4, 5];

test.each([
  ['no picture yet', {}, ['SubmitPage']],
  ['a draft', {status: DRAFT}, ['SubmitPage']],
  ['a picture that waits for the teacher', {status: IN_REVIEW}, ['CommentsPage']],
  ['a picture that was reviewed', {status: REVIEWED}, ['CommentsPage']],
  ['a picture that the teacher wants to see again', {status: TO_DO_AGAIN}, ['CommentsPage']],
  ['a class that it has missed', {isAbsent: true}, []],
])('a child with %s can go on from there', (_, work, pages) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockReset().mockResolvedValue();
  const toast = jest.spyOn(Toast, 'show').mockReset().mockImplementation();
  openArtWork({courseId: 1, lessonId: 2, roomId: 3, ...work});
  expect(navigate.mock.calls.map(([name]) => name)).toEqual(pages);
  expect(toast.mock.calls.map(([text]) => text)).toEqual(pages.length ? [] : [chain.art.lesson.submitTips]);
});
