import {el} from '../dom.ts';
import {addPanel} from '../panel.ts';

addPanel({
  title: 'Homework of school classes',
  draw: () => {
    const said = el('h3', {textContent: 'The teacher answers what was handed in last.', ariaLive: 'polite'});
    const text = el('input', {ariaLabel: 'What the teacher writes', value: '做得真好！下次试试再慢一点。'});
    const form = el('form', {}, text, el('button', {className: 'main', textContent: 'Comment on the homework'}));
    form.onsubmit = async event => {
      event.preventDefault();
      const {ok} = await fetch('/phone/homework/comment', {
        method: 'POST',
        headers: {'content-type': 'application/json'},
        body: JSON.stringify({text: text.value.trim()}),
      });
      said.textContent = ok
        ? 'Answered, also by voice. The child sees it when it opens the homework again.'
        : 'No homework was handed in yet.';
    };
    return [form, said];
  },
});
