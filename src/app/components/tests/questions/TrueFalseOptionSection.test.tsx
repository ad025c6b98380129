import {render, screen} from '@testing-library/react';
import {TrueFalseOptionSection} from './TrueFalseOptionSection';

jest.mock('@/platform/Picture', () => ({Picture: ({source}: {source: unknown}) => <i>{JSON.stringify(source)}</i>}));

test('a child that can’t read yet tells "yes" from "no" by their pictures', () => {
  const options = ['Yes', 'No'].map(value => ({value, correct: value === 'Yes', letter: ''}));
  render(<TrueFalseOptionSection options={options} onSelectEvent={() => undefined} />);
  const [yes, no] = screen.getAllByRole('radio').map(option => option.querySelector('i')!.textContent);
  expect(yes).toMatch(/true/);
  expect(no).toMatch(/false/);
});
