import {findLesson} from '../school/catalogue.ts';
import {reviewOf} from '../school/reports.ts';
import {inLanguageOf, languageOf} from '../school/data.ts';
import {Refusal, type Service} from '../service.ts';
import {escapeHtml, webPage} from '../webPage.ts';
import type {World} from '../world.ts';

const SKILLS = {
  listening: {zh: '倾听', en: 'Listening', ko: '듣기', ja: '聞く力'},
  express: {zh: '表达', en: 'Speaking', ko: '말하기', ja: '話す力'},
  readAndUnderstand: {zh: '理解', en: 'Understanding', ko: '이해하기', ja: '読む力'},
};
const TITLE = {zh: '课后报告', en: 'Class report', ko: '수업 보고서', ja: 'レッスンレポート'};
const LATER = {
  zh: '报告还没有写好',
  en: 'The report is still being written',
  ko: '보고서를 아직 쓰고 있어요',
  ja: 'レポートはまだ書いているところです',
};

const style = `
body{padding:0 0 48px;background:#fff5dc}
header{padding:104px 20px 56px;background:#ffc338;color:#4b4f57;text-align:center}
header img{display:block;width:120px;margin:0 auto 12px;border-radius:14px}
header h1{margin:0;font-size:22px}
section{margin:-32px 16px 0;padding:20px;border-radius:14px;background:#fff}
section+section{margin-top:16px}
section h2{margin:0 0 8px}
dl{display:grid;grid-template-columns:1fr auto;gap:8px;margin:0}
dd{margin:0;color:#ffc338;letter-spacing:2px}
.later{padding-top:140px;text-align:center}`;

/** The report of a picture book class as a web page. Its address has the ids of class, child and lesson in hex. */
export default function bookReportPage(service: Service, world: World) {
  service.http.get<{Querystring: {q?: string}}>('/static/report/report.html', ({query}, reply) => {
    const [roomId, childId, lessonId] = (query.q ?? '').split('_').map(id => Number.parseInt(id, 16));
    const family = world.accounts.find(({children}) => children.some(({id}) => id === childId));
    const child = family?.children.find(({id}) => id === childId);
    if (!family || !child) throw new Refusal('child.not.found', 'the address names no child', 404);
    const booking = world.school.bookings
      .finished(child.id)
      .find(({slot}) => slot.id === roomId && slot.lesson.id === lessonId);
    const lesson = findLesson(lessonId ?? 0);
    const review: Record<string, unknown> | undefined = booking && reviewOf(booking, child, family);
    const stars = Object.entries(SKILLS).map(([key, name]) => {
      const count = Number(review?.[key] ?? 0);
      return `<dt>${inLanguageOf(family, name)}</dt><dd aria-label="${count} / 5">${'★'.repeat(count)}${'☆'.repeat(5 - count)}</dd>`;
    });
    const body =
      review && lesson
        ? `<header><img src="/resource/${lesson.coverUri.replace(/^\//, '')}" alt=""><h1>${lesson.name}</h1></header>
<section><h2>${escapeHtml(child.localNickname || child.nickname)}</h2><dl>${stars.join('')}</dl></section>
<section><p>${escapeHtml(String(review.recordText))}</p></section>`
        : `<p class="later">${inLanguageOf(family, LATER)}</p>`;
    return reply
      .type('text/html; charset=utf-8')
      .send(webPage({lang: languageOf(family), title: inLanguageOf(family, TITLE), style, body}));
  });
}
