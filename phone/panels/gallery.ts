import {tellApp} from '../app.ts';
import {el} from '../dom.ts';
import type {Panel} from './index.ts';

export const gallery: Panel = {
  title: 'Widgets',
  draw: () => {
    const open = el('button', {type: 'button', className: 'plain', textContent: 'Open the gallery'});
    open.onclick = () => tellApp('gallery');
    return [open];
  },
};
