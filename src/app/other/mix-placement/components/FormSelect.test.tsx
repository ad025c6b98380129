import {render, screen} from '@testing-library/react';
import {FormSelect} from './FormSelect';

test.each([
  ['what to choose', {placeholder: 'Birth date', value: ''}, 'Birth date'],
  ['what was chosen', {placeholder: 'Birth date', value: '2020-06-06'}, '2020-06-06'],
  ['both, if the field has a label', {label: 'Level', value: 'L3'}, 'LevelL3'],
])('a field shows %s', (_, field, shown) => {
  render(<FormSelect {...field} onPress={() => undefined} />);
  expect(screen.getByRole('button').textContent).toBe(shown);
});
