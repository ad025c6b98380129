import {scoresToCopy} from './copySource';

const klass = (beginAt: number, ...ids: number[]) => ({beginAt, books: ids.map(id => ({id, appointmentId: beginAt}))});

test.each([
  ['the latest class to come that has some', [klass(3, 31), klass(5, 51), klass(9)], [klass(1, 11)], [51]],
  [
    'a past one only when there is none, in the order of the service',
    [klass(3)],
    [klass(2), klass(1, 11), klass(0, 1)],
    [11],
  ],
  ['nothing when no class has any', [klass(3), {beginAt: 4}], [klass(1)], []],
])('scores are taken over from %s', (_, classes, past, ids) => {
  expect(scoresToCopy(Object.freeze(classes), past).map(({id}) => id)).toEqual(ids);
});
