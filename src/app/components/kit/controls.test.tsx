import {fireEvent, render, screen} from '@testing-library/react';
import {chain} from '@/localization/catalogue';
import {Button} from './button/Button';
import {ListLoadMore} from './list-load-more/ListLoadMore';
import {RowButton} from './row-button/RowButton';
import {SwitchSelf} from './switch-self/SwitchSelf';

type Act = () => void;

test.each([
  ['a button', 1, (act: Act) => <Button title="Pay" onPress={act} />],
  ['a button that is off', 0, (act: Act) => <Button title="Pay" disabled onPress={act} />],
  ['a button whose action still runs', 0, (act: Act) => <Button title="Pay" isWaiting onPress={act} />],
  ['the button of a row', 1, (act: Act) => <RowButton title="Book" onPress={act} />],
  ['the button of a row whose action still runs', 0, (act: Act) => <RowButton title="Book" isWaiting onPress={act} />],
  ['the end of a list whose next page has failed', 1, (act: Act) => <ListLoadMore onPress={act} />],
  ['the end of a list that has no more', 0, (act: Act) => <ListLoadMore end endTitle="End" onPress={act} />],
])('a press on %s acts %d times', (_, times, draw) => {
  const act = jest.fn();
  const {container} = render(draw(act));
  fireEvent.click(container.querySelector('button') ?? container.firstElementChild!);
  expect(act).toHaveBeenCalledTimes(times);
});

test('a list says whether more is to come', () => {
  const wordsOf = (state: object) => render(<ListLoadMore endTitle="End" {...state} />).container.textContent;
  expect([wordsOf({}), wordsOf({loading: true, end: true}), wordsOf({end: true})]).toEqual([
    chain.common.listLoadMore,
    expect.stringContaining(chain.common.listLoadIng),
    'End',
  ]);
});

test.each([true, false])('a switch that is %s turns over', isOn => {
  const change = jest.fn();
  render(<SwitchSelf value={isOn} onValueChange={change} />);
  const control = screen.getByRole('switch');
  expect(control.getAttribute('aria-checked')).toBe(String(isOn));
  fireEvent.click(control);
  expect(change.mock.calls).toEqual([[!isOn]]);
});
