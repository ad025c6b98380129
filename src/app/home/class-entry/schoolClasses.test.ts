import {nextTeacherOf} from './schoolClasses';

const monday = {weekDay: 1, localTeacherId: 11};
const thursday = {weekDay: 4};
const saturday = {weekDay: 6, localTeacherId: 16};

test.each([
  ['the next one with a teacher, whatever the order', [saturday, thursday, monday], 2, 16],
  ["today's", [monday, saturday], 1, 11],
  ['the first of the week once the others are over', [thursday, monday], 2, 11],
  ['nobody when the first has none', [{weekDay: 0}, monday], 2, undefined],
  ['nobody without lessons', undefined, 0, undefined],
])('the teacher on the class card is %s', (_, slots, today, teacher) =>
  expect(nextTeacherOf({slots}, today)).toBe(teacher),
);
