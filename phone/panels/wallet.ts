import {el, segments} from '../dom.ts';
import {addPanel} from '../panel.ts';

const installed = {installed: 'Installed', missing: 'Missing'};
const times = {atOnce: 'At once', late: '3 s late'};

/** A choice that the app's wallet, or the phone's, looks up when something is paid. */
const choice = <T extends string>(title: string, name: string, options: Record<T, string>, usual: T) =>
  el(
    'div',
    {className: 'row'},
    title,
    segments(title, options, (localStorage.getItem(`phone:${name}`) ?? usual) as T, value =>
      localStorage.setItem(`phone:${name}`, value),
    ),
  );

addPanel({
  title: 'Wallet',
  draw: () => [
    choice('WeChat', 'weChat', installed, 'installed'),
    choice('Service hears', 'service', times, 'atOnce'),
    el('h3', {textContent: 'Practice money: nothing is charged.'}),
  ],
});
