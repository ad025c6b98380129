import type {Back, BackHandler} from './back.types';
import {onPhone, tellPhone} from './phoneFrame';

const handlers: BackHandler[] = [];

const press = () => handlers.findLast(handler => handler()) !== undefined;

function exitApp() {
  tellPhone('exit');
  document.body.innerHTML =
    '<button style="margin:auto;border:0;background:none;font:16px sans-serif;color:#999EA8">Tarvo ↻</button>';
  document.body.style.display = 'flex';
  document.querySelector('button')?.addEventListener('click', () => location.reload());
}

// A spare history entry catches the browser's own back button. It is put back after a press that the app used, so the
// button always works and a press that nobody wants leaves the page.
const keepSpareEntry = () => history.pushState('app', '');

onPhone('back', press);
window.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.isComposing) press();
});
if (history.state !== 'app') keepSpareEntry();
window.addEventListener('popstate', () => {
  if (press()) keepSpareEntry();
  else history.back();
});

export const back: Back = {
  onBack: handler => {
    handlers.push(handler);
    return () => {
      const index = handlers.lastIndexOf(handler);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
  exitApp,
};
