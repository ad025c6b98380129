import {fireEvent, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {GenderSelect} from './GenderSelect';

/** The service's number for a girl. */
const GIRL = 2;

test.each(['small', 'large'] as const)('a parent sees which gender is chosen, and can choose the other (%s)', size => {
  const onChange = jest.fn();
  render(<GenderSelect size={size} gender={GIRL} onChange={onChange} />);
  expect(screen.getByRole('radio', {checked: true}).textContent).toBe(chain.common.girl);
  fireEvent.click(screen.getByText(chain.common.boy));
  expect(onChange.mock.calls).toEqual([[1]]);
});
