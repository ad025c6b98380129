import {sortAdvised} from './sortAdvised';

test('each advised lesson comes once, by number, and those with names last', () => {
  const names = ['12', '3', 'Review', '3', '10', 'A trip', '2'];
  const lessons = Object.freeze(names.map(name => ({id: name.length, name})));
  expect(sortAdvised(lessons).map(({name}) => name)).toEqual(['2', '3', '10', '12', 'Review', 'A trip']);
});
