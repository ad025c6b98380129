import {act, fireEvent, render, screen} from '@testing-library/react';
import {OverlayHost} from '../overlay/overlays';
import {DropdownSelect} from './DropdownSelect';

const subjects = [
  {id: 3, title: 'Art'},
  {id: 5, title: 'Piano'},
];
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a parent chooses from a list, or closes it and keeps the choice', async () => {
  const onChange = jest.fn();
  render(
    <OverlayHost>
      <DropdownSelect list={subjects} value={5} onChange={onChange} />
    </OverlayHost>,
  );
  const open = async () => {
    fireEvent.click(screen.getByRole('button'));
    await pass();
  };
  await open();
  expect(screen.getByRole('radio', {checked: true}).textContent).toBe('Piano');
  fireEvent.keyDown(window, {key: 'Escape'});
  await pass();
  expect([screen.queryByRole('dialog'), onChange.mock.calls]).toEqual([null, []]);
  screen.getByText('Piano');

  await open();
  fireEvent.click(screen.getByRole('radio', {name: 'Art'}));
  await pass();
  expect([screen.queryByRole('dialog'), onChange.mock.calls]).toEqual([null, [[3]]]);
  screen.getByText('Art');
});

test('a list with one choice doesn’t open', async () => {
  render(
    <OverlayHost>
      <DropdownSelect list={subjects.slice(1)} />
    </OverlayHost>,
  );
  fireEvent.click(screen.getByText('Piano'));
  await pass();
  expect(screen.queryByRole('dialog')).toBeNull();
});
