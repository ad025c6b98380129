import {contentKeyOf} from './navigate';

// Otherwise the photos for one lesson would be handed in for the next one.
test.each([
  ['starts anew for another lesson', {lessonId: 2}, true],
  ['starts anew for another web page', {url: 'https://www.example.com/b'}, true],
  ['goes on for the same lesson under another title', {title: 'B'}, false],
  ['goes on when only the series of its lesson is added', {seriesId: 3}, false],
])('an open page %s', (_, params, isNew) => {
  const open = {title: 'A', url: 'https://www.example.com/a', lessonId: 1};
  expect(contentKeyOf({...open, ...params}) !== contentKeyOf(open)).toBe(isNew);
});
