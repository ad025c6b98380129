import {template} from './template';

const next = template('{{name}}: next {{second}}s', {name: '', second: 5});
// @ts-expect-error -- the type check refuses a misspelt place
template('Next {{seconds}}s', {second: 5});

test.each([
  ['defaults stand in for what is left out', undefined, ': next 5s'],
  ['a given nothing counts', {name: '', second: 0}, ': next 0s'],
  ['a child may be called anything', {name: '$& {{second}}'}, '$& {{second}}: next 5s'],
])('%s', (_, values, text) => expect(next(values)).toBe(text));
