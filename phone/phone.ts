import {onAppStart, restartApp, startApp, sendToApp} from './app.ts';
import {bringToFront, startBody, toggleBackground, turn} from './body.ts';
import {el, find} from './dom.ts';
import {scrollByDragging} from './drag.ts';
import {icon, type IconName} from './icons.ts';
import {receiveMessages} from './notifications.ts';
import {allPanels} from './panel.ts';
import {showPayments} from './payment.ts';
import {showTrack} from './track.ts';
import {showWeChat} from './weChat.ts';

/** Every widget of the app in all its states. */
function openGallery() {
  bringToFront();
  sendToApp('gallery');
}

const hand: Record<string, [IconName, () => void]> = {
  'back-button': ['back', () => sendToApp('back')],
  'home-button': ['home', toggleBackground],
  'turn-button': ['turn', turn],
  'gallery-button': ['gallery', openGallery],
  'reload-button': ['reload', restartApp],
};
for (const [id, [name, act]] of Object.entries(hand)) {
  const button = find(`#${id}`);
  button.prepend(icon(name));
  button.onclick = act;
}
find('#home-app').onclick = bringToFront;

find('#panels').append(
  ...allPanels().map(({title, draw}) => el('section', {}, el('h2', {textContent: title}), ...draw())),
);

// A press beside the screen must not take the focus from the field that the app is filling.
document.addEventListener('mousedown', event => {
  if ((event.target as Element).closest('button')) event.preventDefault();
});

startBody();
onAppStart(scrollByDragging);
receiveMessages();
showWeChat();
showPayments();
showTrack();
startApp();
