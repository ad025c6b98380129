import type {Booking} from '../school/bookings.ts';
import {uprightCover} from '../school/pictures.ts';
import type {Service} from '../service.ts';
import {drawing, escapeHtml, webPage} from '../webPage.ts';
import type {World} from '../world.ts';

const chinese = {
  title: '评价课程',
  lesson: '这节课怎么样？',
  teacher: (name: string) => `<span class="latin">${name}</span>老师怎么样？`,
  hint: '点星星打分',
  grades: ['不满意', '一般', '还可以', '满意', '非常满意'],
  praise: ['发音清楚', '很有耐心', '互动多', '讲得有趣', '准时'],
  place: '想对老师说的话（选填）',
  send: '提交',
  failed: '没有发出去，请再试一次。',
  thanks: '谢谢你的评价',
  read: (name: string) => `${name}老师会看到你的话。`,
};
const english: typeof chinese = {
  title: 'Evaluation',
  lesson: 'How was the class?',
  teacher: name => `How was ${name}?`,
  hint: 'Tap a star',
  grades: ['Poor', 'Fair', 'Fine', 'Good', 'Excellent'],
  praise: ['Clear voice', 'Patient', 'Lots of talking', 'Fun', 'On time'],
  place: 'A word for the teacher (optional)',
  send: 'Send',
  failed: 'That didn’t go through. Please try again.',
  thanks: 'Thank you!',
  read: name => `${name} will read what you wrote.`,
};

const style = `
body{padding:0 20px 28px;text-align:center}
header{margin:0 -20px 16px;background:#32cdff}
.class{display:flex;gap:12px;align-items:center;padding:12px;border-radius:14px;background:#f8f9fa;text-align:left}
.class img{width:54px;height:64px;border-radius:8px;object-fit:cover}
.class b{display:block;color:#282b31;font-size:16px;line-height:24px}
fieldset{margin:24px 0 0;padding:0;border:0}
legend{width:100%;margin-bottom:4px;color:#282b31;font-size:18px;font-weight:bold;line-height:25px}
legend img{display:block;width:56px;height:56px;margin:0 auto 8px;border-radius:28px}
.stars label{display:inline-flex;vertical-align:top;justify-content:center;align-items:center;width:52px;height:44px;cursor:pointer}
input{position:absolute;opacity:0}
label:has(:focus-visible){outline:2px solid #32cdff;border-radius:8px}
.stars svg{width:36px;height:36px;fill:#ffc338;stroke:#ffc338}
.stars label:has(:checked)~label svg,.stars:not(:has(:checked)) svg{fill:#e7e8ea;stroke:#e7e8ea}
.stars:has(:checked) div{color:#4b4f57}
.praise{display:flex;flex-wrap:wrap;justify-content:center;gap:8px;margin-top:12px}
.praise label{height:36px;padding:0 14px;border-radius:18px;box-shadow:inset 0 0 0 1px #dadbde;color:#4b4f57;line-height:36px;cursor:pointer}
.praise label:has(:checked){background:#32cdff;box-shadow:none;color:#fff;font-weight:bold}
textarea{display:block;width:100%;height:88px;margin-top:16px;padding:12px 16px;border:0;border-radius:8px;background:#f8f8f8;color:#4b4f57;font:inherit;resize:none}
textarea::placeholder{color:#707683}
button{width:100%;margin-top:24px}
#thanks{padding-top:120px}
#thanks svg{width:180px;height:180px}
#thanks h2{margin:24px 0 8px;font-size:20px}
[hidden]{display:none!important}`;

const star =
  '<svg viewBox="0 0 16 16" stroke-width="2.7" stroke-linejoin="round"><path d="M8 2.4L10 5.8L13.8 6.6L11.2 9.5L11.6 13.4L8 11.8L4.4 13.4L4.8 9.5L2.2 6.6L6 5.8Z"/></svg>';

const question = (name: string, title: string, {hint, grades}: typeof chinese) => `<fieldset class="stars">
<legend>${title}</legend>
${grades.map((grade, index) => `<label><input type="radio" required name="${name}" value="${index + 1}" aria-label="${grade}">${star}</label>`).join('')}
<div data-hint="${name}">${hint}</div></fieldset>`;

const classRow = ({slot: {lesson, beginAt}}: Booking, lang: string) => {
  const date = new Intl.DateTimeFormat(lang === 'zh' ? 'zh-CN' : 'en-US', {
    ...{month: 'short', day: 'numeric', weekday: 'short', hour: '2-digit', minute: '2-digit', hour12: false},
    timeZone: 'Asia/Shanghai',
  } as const).format(beginAt * 1000);
  return `<div class="class"><img src="${uprightCover(lesson)}" alt="">
<div><b class="latin">${lesson.name}</b>${date}</div></div>`;
};

const script = (words: typeof chinese) => `<script>
const form = document.forms[0], button = form.querySelector('button'), grades = ${JSON.stringify(words.grades)};
form.oninput = () => {
  const {lesson, teacher} = Object.fromEntries(new FormData(form));
  for (const [name, stars] of Object.entries({lesson, teacher}))
    if (stars) form.querySelector('[data-hint=' + name + ']').textContent = grades[stars - 1];
  form.querySelector('.praise').hidden = !teacher;
  button.disabled = !form.checkValidity();
};
form.onsubmit = async event => {
  event.preventDefault();
  button.disabled = true;
  const data = new FormData(form);
  const rating = {lesson: Number(data.get('lesson')), teacher: Number(data.get('teacher')), praise: data.getAll('praise'), text: data.get('text')};
  const answer = await fetch(location.href, {method: 'POST', headers: {'content-type': 'application/json'}, body: JSON.stringify(rating)}).catch(() => undefined);
  button.disabled = false;
  form.querySelector('[role=alert]').hidden = Boolean(answer?.ok);
  if (!answer?.ok) return;
  form.hidden = true;
  document.querySelector('#thanks').hidden = false;
  window.postMessage(JSON.stringify({type: 'commentSuccessFeedback', params: {isNavigateBackAfterShare: false}}));
};
</script>`;

export type ClassRating = {lesson: number; teacher: number; praise: string[]; text: string};

type Route = {
  Params: {id: string};
  Querystring: {token?: string; lang?: string; topHeight?: string};
  Body: ClassRating;
};

/** The page on which parents rate a class, and what they said by the class's id. */
export default function classRatings(service: Service, world: World) {
  const ratings = world.of('classRatings', () => new Map<number, ClassRating>());
  const find = (token: string | undefined, id: string) =>
    world.school.bookings.find(world.sessionOf(token).child.id, Number(id));

  service.http.get<Route>('/campaigns/feedback/:id', ({query, params}, reply) => {
    const booking = find(query.token, params.id);
    const lang = query.lang === 'zh' ? 'zh' : 'en';
    const words = lang === 'zh' ? chinese : english;
    const {nickname: teacher, headerSmall} = booking.slot.teacher;
    const face = `<img src="/resource/${headerSmall.replace(/^\//, '')}" alt="">`;
    const praise = words.praise.map(
      text => `<label><input type="checkbox" name="praise" value="${text}">${text}</label>`,
    );
    const body = `<header style="height:${Number(query.topHeight) || 0}px"></header>
<form>${classRow(booking, lang)}${question('lesson', words.lesson, words)}${question('teacher', face + words.teacher(teacher), words)}
<div class="praise" hidden>${praise.join('')}</div>
<textarea name="text" maxlength="500" placeholder="${escapeHtml(words.place)}" aria-label="${escapeHtml(words.place)}"></textarea>
<p role="alert" hidden>${words.failed}</p><button disabled>${words.send}</button></form>
<div id="thanks" hidden>${drawing('mascot/joy')}<h2>${words.thanks}</h2>${words.read(teacher)}</div>${script(words)}`;
    return reply.type('text/html; charset=utf-8').send(webPage({lang, title: words.title, style, body}));
  });

  service.http.post<Route>('/campaigns/feedback/:id', ({query, params, body}) => {
    ratings.set(find(query.token, params.id).id, body);
    return {};
  });
}
