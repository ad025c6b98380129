import {el, segments} from '../dom.ts';
import {addPanel} from '../panel.ts';

/** The app reads here what its next look for a newer script finds. */
const storageKey = 'phone:script-update';

const packages = {none: 'None', optional: 'Optional', compulsory: 'Required'};
const scripts = {upToDate: 'None', installed: 'Found', failed: 'Fails'};
type Script = keyof typeof scripts;

addPanel({
  title: 'Updates',
  draw: () => [
    el(
      'div',
      {className: 'row'},
      'App',
      segments('New app package', packages, 'none' as keyof typeof packages, offer => {
        void fetch(`/phone/app-package/${offer}`, {method: 'POST'});
      }),
    ),
    el(
      'div',
      {className: 'row'},
      'Script',
      segments('New script', scripts, (localStorage.getItem(storageKey) ?? 'upToDate') as Script, result =>
        localStorage.setItem(storageKey, result),
      ),
    ),
    el('h3', {textContent: 'The app looks when it starts, and where its settings offer it.'}),
  ],
});
