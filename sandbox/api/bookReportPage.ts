import {findLesson} from '../school/catalogue.ts';
import {reviewOf} from '../school/reports.ts';
import type {Service} from '../service.ts';
import {webPage} from '../webPage.ts';
import type {World} from '../world.ts';

const SKILLS = {listening: '倾听 Listening', express: '表达 Speaking', readAndUnderstand: '理解 Understanding'};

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

/** What teachers write about picture books stands on the service's web site. Its address names class, child and lesson. */
export default function bookReportPage(service: Service, world: World) {
  service.http.get<{Querystring: {q?: string}}>('/static/report/report.html', ({query}, reply) => {
    const [roomId, childId, lessonId] = (query.q ?? '').split('_').map(id => Number.parseInt(id, 16));
    const child = world.accounts.flatMap(({children}) => children).find(({id}) => id === childId);
    const booking = world.school.bookings
      .finished(childId ?? 0)
      .find(({slot}) => slot.id === roomId && slot.lesson.id === lessonId);
    const lesson = findLesson(lessonId ?? 0);
    const review: Record<string, unknown> | undefined = child && booking && reviewOf(booking, child);
    const stars = Object.entries(SKILLS).map(([key, name]) => {
      const count = Number(review?.[key] ?? 0);
      return `<dt>${name}</dt><dd aria-label="${count} / 5">${'★'.repeat(count)}${'☆'.repeat(5 - count)}</dd>`;
    });
    const body =
      review && lesson
        ? `<header><img src="/resource/${lesson.coverUri.replace(/^\//, '')}" alt=""><h1>${lesson.name}</h1></header>
<section><h2>${child?.localNickname}</h2><dl>${stars.join('')}</dl></section>
<section><p>${String(review.recordText)}</p></section>`
        : '<p class="later">报告还没有写好 · The report is still being written</p>';
    return reply.type('text/html; charset=utf-8').send(webPage({lang: 'zh', title: '课后报告', style, body}));
  });
}
