import {tellApp} from '../app.ts';
import {el} from '../dom.ts';
import {addPanel} from '../panel.ts';

addPanel({
  title: 'Widgets',
  draw: () => {
    const open = el('button', {type: 'button', className: 'plain', textContent: 'Open the gallery'});
    open.onclick = () => tellApp('gallery');
    return [open];
  },
});
