import {el, segments, select} from '../dom.ts';
import {addPanel} from '../panel.ts';
import {failButton, tellTeacher} from '../testControls.ts';

addPanel({
  title: 'English tests',
  draw: () => {
    const said = el('h3', {textContent: 'The teacher answers the text that was handed in last.', ariaLive: 'polite'});
    const fail = failButton(
      () => (said.textContent = 'The next part that the child finishes can’t be saved at first.'),
    );

    const review = {hasPicture: true, isRevised: true};
    const text = el('input', {ariaLabel: 'What the teacher writes', placeholder: 'A usual comment'});
    const stars = select(
      'Stars',
      [5, 4, 3, 2, 1, 0].map(count => [`${count}`, `${count}`]),
      '4',
    );
    const choice = (label: string, name: keyof typeof review) => {
      const buttons = segments<'yes' | 'no'>(
        label,
        {yes: 'Yes', no: 'No'},
        'yes',
        value => (review[name] = value === 'yes'),
      );
      return el('div', {className: 'row'}, label, buttons);
    };
    const form = el(
      'form',
      {},
      text,
      el('label', {className: 'row'}, 'Stars', stars),
      choice('Picture', 'hasPicture'),
      choice('Revised version', 'isRevised'),
      el('button', {className: 'main', textContent: 'Review the child’s text'}),
    );
    form.onsubmit = async event => {
      event.preventDefault();
      const isReviewed = await tellTeacher('review', {...review, text: text.value.trim(), stars: Number(stars.value)});
      said.textContent = isReviewed
        ? 'Reviewed. The child sees it when it opens the test again.'
        : 'No text waits for a teacher.';
    };
    return [el('div', {className: 'chips'}, fail), form, said];
  },
});
