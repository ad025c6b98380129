import {scoresToCopy} from './copySource';

const klass = (beginAt: number, ...ids: number[]) => ({beginAt, books: ids.map(id => ({id, appointmentId: beginAt}))});

test.each([
  ['the latest booked class that has some', [klass(3, 31), klass(5, 51), klass(9)], [klass(1, 11)], [51]],
  [
    'a past class if no booked one has any: the first that the service lists',
    [klass(3)],
    [klass(2), klass(1, 11), klass(0, 1)],
    [11],
  ],
  ['nowhere if no class has any', [klass(3), {beginAt: 4}], [klass(1)], []],
])('scores are copied from %s', (_, classes, past, ids) => {
  expect(scoresToCopy(Object.freeze(classes), past).map(({id}) => id)).toEqual(ids);
});
