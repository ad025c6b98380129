import {sendToApp} from '../app.ts';
import {bringToFront} from '../body.ts';
import {el, segments} from '../dom.ts';
import {notify} from '../notifications.ts';
import {addPanel} from '../panel.ts';

/** The service answers on a host name of its own. */
const site = location.origin.replace('localhost', '127.0.0.1');

const examples = {
  Lesson: {text: 'Your next lesson is ready.', link: 'app://LessonDetailPage?lessonId=3006&courseId=3'},
  Gifts: {text: 'New gifts for your coins.', link: 'app://MallPage'},
  Offer: {text: 'English lessons for a year.', link: `${site}/campaigns/1`},
  Help: {text: 'What to prepare for the first class.', link: `${site}/pages/all/howto?topBar=1`},
};

type Sender = 'app' | 'maker';

/** As the phone's push service hands it over; phone makers with a service of their own pack it differently. */
const payload = (link: string, sender: Sender) =>
  sender === 'app' ? {extraMap: JSON.stringify({Extras: {action: link}})} : {Extras: JSON.stringify({action: link})};

addPanel({
  title: 'Push message',
  draw: () => {
    let sender: Sender = 'app';
    let {text} = examples.Lesson;
    const link = el('input', {ariaLabel: 'Link', value: examples.Lesson.link, spellcheck: false, required: true});
    const chips = Object.entries(examples).map(([name, example]) => {
      const chip = el('button', {type: 'button', className: 'chip', textContent: name});
      chip.onclick = () => {
        text = example.text;
        link.value = example.link;
      };
      return chip;
    });
    const form = el(
      'form',
      {},
      el('div', {className: 'chips'}, ...chips),
      link,
      el(
        'div',
        {className: 'row'},
        'Sent by',
        segments<Sender>('Sent by', {app: 'The app', maker: 'Phone maker'}, sender, value => (sender = value)),
      ),
      el('button', {className: 'main', textContent: 'Send to the phone'}),
    );
    form.onsubmit = event => {
      event.preventDefault();
      const detail = payload(link.value.trim(), sender);
      const onTap = () => {
        bringToFront();
        sendToApp('push', detail);
      };
      notify({icon: 'app', from: 'Tarvo', text, hint: 'now', onTap});
    };
    return [form];
  },
});
