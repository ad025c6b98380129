import {SUBJECTS} from '../../sandbox/school/subjects.ts';
import {restartApp} from '../app.ts';
import {el} from '../dom.ts';
import {addPanel} from '../panel.ts';

const SUBJECT_VERSIONS = [
  {name: 'Art', appId: SUBJECTS.art.appId, versions: ['Units', 'Recommended']},
  {name: 'Thinking', appId: SUBJECTS.thinking.appId, versions: ['Modules', 'Recommended', 'With practice']},
];

/** Which lists a child sees depends on when it began with a subject. */
addPanel({
  title: 'Lesson lists',
  draw: () => [
    ...SUBJECT_VERSIONS.map(({name, appId, versions}) => {
      const chips = versions.map((textContent, version) => {
        const chip = el('button', {type: 'button', className: 'chip', textContent});
        chip.onclick = async () => {
          const {ok} = await fetch(`/phone/subject-version/${appId}/${version}`, {method: 'POST'});
          if (ok) restartApp();
        };
        return chip;
      });
      return el(
        'div',
        {className: 'row'},
        name,
        el('div', {className: 'chips', role: 'group', ariaLabel: name}, ...chips),
      );
    }),
    el('h3', {textContent: 'For the child who is signed in. The app starts again.'}),
  ],
});
