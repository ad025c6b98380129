import {template} from './template';

const next = template('{{name}}: next {{second}}s', {name: '', second: 5});
// @ts-expect-error -- the type check refuses a misspelt placeholder
template('Next {{seconds}}s', {second: 5});

test.each([
  ['a value that is left out has its default', undefined, ': next 5s'],
  ['an empty text and 0 replace the defaults too', {name: '', second: 0}, ': next 0s'],
  ['special characters and placeholders in a name stay as they are', {name: '$& {{second}}'}, '$& {{second}}: next 5s'],
])('%s', (_, values, text) => expect(next(values)).toBe(text));
