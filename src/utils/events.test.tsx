import {act, render} from '@testing-library/react';
import {EVENT_MODAL_CHECK, EVENT_PAGE_SCROLL} from '@/constants/events';
import {emitEvent, onEvent, useEvent} from './events';

test('a component handles events with its latest properties until it is unmounted', () => {
  const heard: string[] = [];
  function Bar({page}: {page: string}) {
    useEvent(EVENT_PAGE_SCROLL, ({name, offset}) => heard.push(`${page}: ${name} at ${offset}`));
    return null;
  }
  const scroll = (offset: number) => act(() => emitEvent(EVENT_PAGE_SCROLL, {name: 'HomePage', offset}));
  const {rerender, unmount} = render(<Bar page="first" />);
  scroll(1);
  rerender(<Bar page="second" />);
  scroll(2);
  unmount();
  scroll(3);
  expect(heard).toEqual(['first: HomePage at 1', 'second: HomePage at 2']);
});

test('a listener that removes itself during an event keeps no other from getting it', () => {
  const heard: string[] = [];
  const stopFirst = onEvent(EVENT_MODAL_CHECK, () => {
    heard.push('first');
    stopFirst();
  });
  const stopSecond = onEvent(EVENT_MODAL_CHECK, () => heard.push('second'));
  emitEvent(EVENT_MODAL_CHECK);
  emitEvent(EVENT_MODAL_CHECK);
  stopSecond();
  expect(heard).toEqual(['first', 'second', 'second']);
});
