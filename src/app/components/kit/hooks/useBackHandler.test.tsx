import {NavigationContext} from '@react-navigation/native';
import {act, render} from '@testing-library/react';
import {useBackHandler} from './useBackHandler';

let asked: string[];
function Layer({name, uses = false}: {name: string; uses?: boolean}) {
  useBackHandler(() => {
    asked.push(name);
    return uses;
  });
  return null;
}
const pressBack = () => act(() => void window.dispatchEvent(new CustomEvent('phone:back')));
const page = (isOpen: boolean) => ({isFocused: () => isOpen}) as never;

test('a dialog keeps its turn while the page below is drawn again, and a page that is covered has none', () => {
  asked = [];
  const draw = () => (
    <>
      <NavigationContext value={page(true)}>
        <Layer name="open page" uses />
      </NavigationContext>
      <NavigationContext value={page(false)}>
        <Layer name="covered page" uses />
      </NavigationContext>
      <Layer name="dialog" />
    </>
  );
  const {rerender} = render(draw());
  rerender(draw());
  pressBack();
  expect(asked).toEqual(['dialog', 'open page']);
});
