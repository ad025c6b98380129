import {fireEvent, render, screen} from '@testing-library/react';
import {enterRecordedClass} from '@/app/components/lessons/video-lessons/enterRecordedClass';
import {AnimationType} from '@/constants/animation';
import {TestType} from '@/constants/testType';
import type {LessonRoomRecord} from '@/models/lesson/lessonRecords';
import {AnimationRow} from './AnimationRow';

const mockOpened: unknown[] = [];
jest.mock('@/app/components/lessons/video-lessons/enterRecordedClass');
jest.mock('@/app/navigation/usePageNavigation', () => ({
  usePageNavigation: () => ({push: (...target: unknown[]) => mockOpened.push(target)}),
}));

const {Book, Classroom, Video, StartSong} = AnimationType;
const lesson = {courseId: 1, lessonId: 5};
const row = {...lesson, key: '5 0', unit: 0, name: 'Lesson 5', isReview: false, videoUri: '/5.mp4'};
const preview = ['TestPage', expect.objectContaining({...lesson, testType: TestType.Preview})];
const review = ['TestPage', expect.objectContaining({...lesson, testType: TestType.Normal})];
const [foreign, chinese] = [0, 1].map(videoIndex => ({...lesson, videoIndex}) as LessonRoomRecord);

test.each<[string, AnimationType, object, LessonRoomRecord[], Record<string, unknown>]>([
  [
    'a picture book with both its classes',
    Book,
    {bookId: 9},
    [foreign, chinese],
    {'Lesson 5': ['PictureBookCoverPage', {id: 9}], 外教视频: 'class 0', 中教视频: 'class 1'},
  ],
  ['a picture book', Book, {bookId: 9}, [], {'Lesson 5': ['PictureBookCoverPage', {id: 9}]}],
  [
    'a class with two teachers',
    Classroom,
    {},
    [foreign, chinese],
    {'Lesson 5': 'class 0', 中教视频: 'class 1', 课前预习: preview, 课后练习: review},
  ],
  ['the review of a unit', Classroom, {isReview: true}, [foreign], {'Lesson 5': 'class 0', 课后练习: review}],
  ['a class that was not recorded', Classroom, {isReview: true}, [], {课后练习: review}],
  ['a starter video', Video, {}, [], {'Lesson 5': 'video', 课后练习: ['StarterTestPage', lesson]}],
  ['a starter video of a review', Video, {isReview: true}, [], {'Lesson 5': 'video'}],
  ['a song', StartSong, {}, [], {'Lesson 5': 'video'}],
  ['a song that is still missing', StartSong, {videoUri: undefined}, [], {}],
])('what a child opens from the row of %s', (_, type, changes, recordings, opened) => {
  jest
    .mocked(enterRecordedClass)
    .mockImplementation(async ({videoIndex}) => void mockOpened.push(`class ${videoIndex}`));
  render(
    <AnimationRow
      type={type}
      row={{...row, ...changes}}
      recordings={recordings}
      onPlay={() => mockOpened.push('video')}
    />,
  );
  const found = screen.queryAllByRole('button').map(button => {
    fireEvent.click(button);
    return [button.getAttribute('aria-label') ?? button.textContent, mockOpened.pop()];
  });
  expect(Object.fromEntries(found)).toEqual(opened);
});
