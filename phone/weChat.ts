import type {WeChatScreen} from '../src/platform/stand-ins/WeChat.ts';
import {onAppStart, sendToApp} from './app.ts';
import {el, find} from './dom.ts';

function open({title, text, picture, accept}: WeChatScreen) {
  const screen = el('div', {id: 'we-chat', role: 'dialog', ariaLabel: 'WeChat'}, el('h2', {textContent: title}));
  if (text) screen.append(el('p', {textContent: text}));
  if (picture) screen.append(el('img', {src: picture, alt: 'The shared picture'}));
  const answer = (className: string, textContent: string, isAccepted: boolean) => {
    const button = el('button', {type: 'button', className, textContent});
    button.onclick = () => {
      screen.remove();
      sendToApp('weChat', isAccepted);
    };
    return button;
  };
  screen.append(el('footer', {}, answer('plain', 'Cancel', false), answer('main', accept, true)));
  find('#we-chat')?.remove();
  find('#notifications').before(screen);
}

/** Draws what the app opens in WeChat, until the phone's owner accepts or cancels. */
export const showWeChat = () =>
  onAppStart(app => {
    find('#we-chat')?.remove();
    app.addEventListener('app:weChat', event => {
      event.preventDefault();
      open((event as CustomEvent<WeChatScreen>).detail);
    });
  });
