/** A new element with its properties and children. */
export function el<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  props: Partial<HTMLElementTagNameMap[K]> = {},
  ...children: (Node | string)[]
): HTMLElementTagNameMap[K] {
  const element = document.createElement(tag);
  Object.assign(element, props);
  element.append(...children);
  return element;
}

export const find = <T extends HTMLElement = HTMLElement>(selector: string) => document.querySelector<T>(selector)!;

/** A choice between few things, all of them in sight. */
export function segments<T extends string>(
  label: string,
  options: Record<T, string>,
  chosen: T,
  choose: (value: T) => void,
) {
  const group = el('div', {className: 'segments', role: 'radiogroup', ariaLabel: label});
  for (const value of Object.keys(options) as T[]) {
    const button = el('button', {type: 'button', role: 'radio', textContent: options[value]});
    button.ariaChecked = `${value === chosen}`;
    button.onclick = () => {
      for (const other of group.children) other.ariaChecked = `${other === button}`;
      choose(value);
    };
    group.append(button);
  }
  return group;
}

export function select(label: string, options: [value: string, text: string][], chosen: string) {
  const field = el('select', {ariaLabel: label}, ...options.map(([value, text]) => new Option(text, value)));
  field.value = chosen;
  return field;
}
