import {el} from '../dom.ts';
import {addPanel} from '../panel.ts';

const send = (path: string, body: object = {}) =>
  fetch(`/phone/chat/${path}`, {
    method: 'POST',
    headers: {'content-type': 'application/json'},
    body: JSON.stringify(body),
  });

addPanel({
  title: 'Customer service',
  draw: () => {
    const text = el('input', {ariaLabel: 'What the staff writes', value: 'How was the class today?', required: true});
    const form = el('form', {}, text, el('button', {className: 'main', textContent: 'Write to the family'}));
    form.onsubmit = event => {
      event.preventDefault();
      void send('say', {text: text.value});
    };
    const cut = el('button', {type: 'button', className: 'chip', textContent: 'Cut the line'});
    cut.onclick = () => void send('drop');
    return [form, el('div', {className: 'chips'}, cut)];
  },
});
