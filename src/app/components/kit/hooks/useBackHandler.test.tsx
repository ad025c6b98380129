import {NavigationContext} from '@react-navigation/native';
import {act, render} from '@testing-library/react';
import {useBackHandler} from './useBackHandler';

let asked: string[];
function Layer({name, handles = false}: {name: string; handles?: boolean}) {
  useBackHandler(() => {
    asked.push(name);
    return handles;
  });
  return null;
}
const pressBack = () => act(() => void window.dispatchEvent(new CustomEvent('phone:back')));
const page = (isOpen: boolean) => ({isFocused: () => isOpen}) as never;

test('the back button asks a dialog before the open page, even if that is drawn again, and never a covered page', () => {
  asked = [];
  const draw = () => (
    <>
      <NavigationContext value={page(true)}>
        <Layer name="open page" handles />
      </NavigationContext>
      <NavigationContext value={page(false)}>
        <Layer name="covered page" handles />
      </NavigationContext>
      <Layer name="dialog" />
    </>
  );
  const {rerender} = render(draw());
  rerender(draw());
  pressBack();
  expect(asked).toEqual(['dialog', 'open page']);
});
