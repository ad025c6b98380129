import {storiesOf} from './listenBooks';

test('a child hears the stories of lessons that are booked or over, in their order', () => {
  const lessons = [1, 2, 3, 4, 5].map(id => ({
    id,
    name: `Lesson ${id}`,
    // The last book has no sound.
    books: [{id: 10 * id, name: `Book ${id}`, storyAudio: id < 5 ? `${id}.mp3` : undefined}],
  }));
  const course = {chapters: [{lessons: lessons.slice(0, 2)}, {lessons: lessons.slice(2)}]} as never;
  const progress = [
    {lessonId: 5, status: 'done'},
    {lessonId: 3, status: 'skipped'},
    {lessonId: 1, status: 'done'},
  ] as never;
  const {books, locked} = storiesOf(course, [{lesson: {id: 4}}] as never, progress);
  expect(books.map(({id, lessonName}) => [id, lessonName])).toEqual([
    [10, 'Lesson 1'],
    [30, 'Lesson 3'],
    [40, 'Lesson 4'],
  ]);
  expect(locked).toEqual(['2.mp3']);
});
