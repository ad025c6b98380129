import {onAppEvent, onAppStart, sendToApp} from './app.ts';
import {el, find} from './dom.ts';
import {icon, type IconName} from './icons.ts';

type Track = {title: string; artwork: string; isPlaying: boolean};

const key = (label: string, name: IconName, order: string) =>
  el('button', {type: 'button', ariaLabel: label, onclick: () => sendToApp('trackKey', order)}, icon(name));

/** What plays while the app is in the background, with the keys that a phone's lock screen has. */
export function showTrack() {
  const card = find('#track');
  onAppEvent<Track | undefined>('track', track => {
    card.hidden = !track;
    if (!track) return;
    const {title, artwork, isPlaying} = track;
    const play = key('Play', 'play', 'play');
    const pause = key('Pause', 'pause', 'pause');
    play.disabled = isPlaying;
    pause.disabled = !isPlaying;
    card.replaceChildren(
      el('img', {src: artwork, alt: ''}),
      el('strong', {textContent: title}),
      el('div', {}, key('Previous', 'previous', 'previous'), play, pause, key('Next', 'next', 'next')),
    );
  });
  onAppStart(() => (card.hidden = true));
}
