import {el, segments, select} from '../dom.ts';
import {addPanel} from '../panel.ts';
import {failButton, tellTeacher} from '../testControls.ts';

const WORDS = {
  praise: '画得真可爱！“爱”字少了一笔，看看老师圈出来的地方。',
  refusal: '照片有点模糊，看不清字，请再拍一张吧。',
};

addPanel({
  title: 'Homework by photo, voice or video',
  draw: () => {
    const said = el('h3', {textContent: 'The teacher answers what was handed in last.', ariaLive: 'polite'});
    const fail = failButton(() => (said.textContent = 'The next answer can’t be saved at first.'));

    const review = {hasVoice: true, hasPicture: true};
    const text = el('input', {ariaLabel: 'What the teacher writes', placeholder: 'A usual comment'});
    const stars = select(
      'Stars',
      [3, 2, 1, 0].map(count => [`${count}`, `${count}`]),
      '2',
    );
    const choice = (label: string, name: keyof typeof review) => {
      const options = {yes: 'Yes', no: 'No'};
      return el(
        'div',
        {className: 'row'},
        label,
        segments<'yes' | 'no'>(label, options, 'yes', value => (review[name] = value === 'yes')),
      );
    };
    const answer = async (isRefused: boolean) => {
      const words = text.value.trim() || (isRefused ? WORDS.refusal : WORDS.praise);
      const answered = {...review, text: words, stars: Number(stars.value), isRefused};
      said.textContent = (await tellTeacher('review-homework', answered))
        ? 'Answered. The child sees it when it opens the homework again.'
        : 'No such homework was handed in yet.';
    };
    const again = el('button', {type: 'button', textContent: 'Ask for it again'});
    again.onclick = () => answer(true);
    const form = el(
      'form',
      {},
      text,
      el('label', {className: 'row'}, 'Stars', stars),
      choice('Voice', 'hasVoice'),
      choice('Picture', 'hasPicture'),
      el('button', {className: 'main', textContent: 'Review the homework'}),
      again,
    );
    form.onsubmit = event => {
      event.preventDefault();
      void answer(false);
    };
    return [el('div', {className: 'chips'}, fail), form, said];
  },
});
