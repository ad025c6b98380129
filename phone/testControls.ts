import {el} from './dom.ts';

/** Tells the teacher of the sandbox what to do. False when nothing was handed in for it. */
export async function tellTeacher(wish: 'fail-save' | 'review' | 'review-homework', body: object = {}) {
  const {ok} = await fetch(`/phone/tests/${wish}`, {
    method: 'POST',
    headers: {'content-type': 'application/json'},
    body: JSON.stringify(body),
  });
  return ok;
}

export function failButton(onDone: () => void) {
  const button = el('button', {type: 'button', className: 'chip', textContent: 'The next save fails'});
  button.onclick = async () => {
    await tellTeacher('fail-save');
    onDone();
  };
  return button;
}
