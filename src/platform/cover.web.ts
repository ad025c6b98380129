import type {Cover} from './cover.types';

/** How many views cover an element. */
const covered = new Map<Element, number>();

/** What had the focus before each of them, the latest last. */
let origins: HTMLElement[] = [];

function change(element: Element, by: 1 | -1) {
  const count = (covered.get(element) ?? 0) + by;
  if (count) covered.set(element, count);
  else covered.delete(element);
  element.toggleAttribute('inert', count > 0);
}

function elementsBelow(element: Element) {
  const below: Element[] = [];
  for (let next = element.previousElementSibling; next; next = next.previousElementSibling) below.push(next);
  return below;
}

export const cover: Cover = (view, {layer, takesFocus} = {}) => {
  const box = view as unknown as HTMLElement;
  const below = elementsBelow((layer as unknown as HTMLElement | null | undefined) ?? box);
  const focused = document.activeElement;
  const isFromBelow = below.some(element => element.contains(focused));
  if (focused instanceof HTMLElement && focused !== document.body) origins.push(focused);
  below.forEach(element => change(element, 1));
  if (takesFocus || isFromBelow) box.focus({preventScroll: true});
  return () => {
    below.forEach(element => change(element, -1));
    // Whoever has taken the focus meanwhile keeps it.
    if (document.activeElement === document.body)
      origins.findLast(origin => origin.isConnected && !origin.closest('[inert]'))?.focus({preventScroll: true});
    if (covered.size === 0) origins = [];
  };
};
