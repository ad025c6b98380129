import {CourseSeriesId} from '@/constants/courses';
import {LessonStatus} from '@/constants/lessons';
import * as transport from '@/models/core/transport';
import type {CourseRecord} from '@/models/course/courseRecords';
import {findRelearnRow, listLessons, openingRow} from './listedLessons';

const {None, Book, Booked, Done, Skipped, Reset} = LessonStatus;

const unit = (id: number, ...lessons: [id: number, published?: boolean][]) => ({
  id,
  name: '',
  lessons: lessons.map(([lessonId, published = true]) => ({id: lessonId, name: '', published})),
});
const course: CourseRecord = {
  id: 3,
  name: '',
  seriesId: CourseSeriesId.Base,
  level: 3,
  chapters: [unit(1, [11], [12, false]), unit(2, [21, false]), unit(3, [31], [32])],
};

test('a unit without published lessons is not counted', () =>
  expect(listLessons(course, [{lessonId: 31, status: Done}]).map(row => [row.lesson.id, row.unit, row.status])).toEqual(
    [
      [11, 0, None],
      [31, 1, Done],
      [32, 1, None],
    ],
  ));

test.each([
  ['the booked lesson', [Reset, Done, Booked], 2],
  ['else the one to learn again', [Done, Reset, Done, Reset], 1],
  ['else the last one that is over', [Done, Skipped, Book], 1],
  ['else the first', [Book, None], 0],
  ['nothing', [], 0],
])('a list opens at %s', (_, statuses, row) => {
  const [first] = listLessons(course, []);
  expect(openingRow(statuses.map(status => ({...first, status})))).toBe(row);
});

test('the lesson to learn again is found in the latest progress, or in the known one if loading fails', async () => {
  const rows = listLessons(course, [{lessonId: 11, status: Reset}]);
  const exchange = jest.spyOn(transport, 'exchange');
  const body = [
    {lessonId: 11, status: Done},
    {lessonId: 32, status: Reset},
  ];
  exchange.mockResolvedValueOnce({kind: 'reply', status: 200, body});
  expect(await findRelearnRow(rows, course.id)).toBe(2);
  exchange.mockResolvedValueOnce({kind: 'offline'});
  expect(await findRelearnRow(rows, course.id)).toBe(2);
});
