import {onAppEvent, onAppStart, restartApp} from '../app.ts';
import {el, segments} from '../dom.ts';
import {addPanel} from '../panel.ts';

const storageKey = 'phone:store';
const states = {ready: 'Ready', offline: 'Offline'};

const list = el('div', {className: 'family'});

/** What was paid in Huawei's store and has not reached the app. */
async function showPurchases() {
  const purchases: {name: string}[] = await fetch('/practice/purchases').then(reply => reply.json());
  const rows = purchases.map(({name}) =>
    el('div', {className: 'value'}, name, el('span', {className: 'done', textContent: 'Paid, not delivered'})),
  );
  list.replaceChildren(...rows);
  list.hidden = !rows.length;
}

addPanel({
  title: 'Store payments',
  draw: () => {
    addEventListener('store-change', () => void showPurchases());
    onAppEvent('storeChange', () => void showPurchases());
    onAppStart(() => void showPurchases());
    const close = el('button', {type: 'button', className: 'plain danger', textContent: 'Close the app now'});
    close.onclick = restartApp;
    const chosen = (localStorage.getItem(storageKey) ?? 'ready') as keyof typeof states;
    const state = segments('Store', states, chosen, value => localStorage.setItem(storageKey, value));
    return [
      el('div', {className: 'row'}, 'Store', state),
      list,
      close,
      el('h3', {textContent: 'Huawei’s store keeps a purchase until the app has delivered it.'}),
    ];
  },
});
