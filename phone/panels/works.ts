import {el} from '../dom.ts';
import {addPanel} from '../panel.ts';

addPanel({
  title: 'Pictures of art classes',
  draw: () => {
    const said = el('h3', {
      textContent: 'The teacher looks at the picture that was handed in last.',
      ariaLive: 'polite',
    });
    const button = (textContent: string, isRefused: boolean, className = '') => {
      const review = el('button', {type: 'button', textContent, className});
      review.onclick = async () => {
        const {ok} = await fetch('/phone/works/review', {
          method: 'POST',
          headers: {'content-type': 'application/json'},
          body: JSON.stringify({isRefused}),
        });
        said.textContent = ok
          ? 'Done. The child sees it when it opens the picture again.'
          : 'No picture was handed in yet.';
      };
      return review;
    };
    return [button('Praise it', false, 'main'), button('Send it back', true), said];
  },
});
