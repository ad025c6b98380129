import type {FastifyRequest} from 'fastify';

import type {Service} from '../service.ts';
import {webPage} from '../webPage.ts';

type Help = {
  howTo: string;
  intro: string;
  steps: [picture: string, heading: string, text: string][];
  faq: string;
  questions: [question: string, answer: string][];
  more: string;
};

const chinese: Help = {
  howTo: '如何开始上课',
  intro: '三步开始孩子的第一节课。',
  steps: [
    ['lessons/at-home.svg', '选一节课', '在“约老师”里选择课程，挑一节孩子感兴趣的课。'],
    ['lessons/at-the-pond.svg', '约好时间', '选择日期和时间。开课前十分钟，我们会提醒您。'],
    ['lessons/good-night.svg', '进入教室', '在课表里点“进教室”，戴上耳机，老师已经在等孩子了。'],
  ],
  faq: '常见问题',
  questions: [
    ['第一次上课要准备什么？', '一副耳机、一个安静的房间，再提前五分钟进入教室试试摄像头和麦克风。'],
    ['临时有事，可以改时间吗？', '可以。在课表里点课程右上角的“…”，选择“更换时间”或“取消预约”。'],
    ['孩子的水平怎么确定？', '在首页点“水平测评”，我们会推荐合适的级别。'],
    ['课后在哪里看报告？', '课程结束后，在课表的“已完成”里点“课后报告”。'],
  ],
  more: '查看上课指南',
};

const english: Help = {
  howTo: 'Your first class',
  intro: 'Three steps to your child’s first lesson.',
  steps: [
    [
      'lessons/at-home.svg',
      'Choose a lesson',
      'Open “Classes”, pick a course and a lesson your child is curious about.',
    ],
    ['lessons/at-the-pond.svg', 'Find a time', 'Choose a day and a time. We remind you ten minutes before.'],
    [
      'lessons/good-night.svg',
      'Enter the classroom',
      'Tap “Enter” in your schedule and put headphones on. The teacher is waiting.',
    ],
  ],
  faq: 'Questions and answers',
  questions: [
    [
      'What do we need for the first class?',
      'Headphones and a quiet room. Come five minutes early to try camera and microphone.',
    ],
    ['Can we change the time?', 'Yes. In your schedule, tap “…” beside the class, then “Change Time” or “Cancel”.'],
    ['How do you find the right level?', 'Tap “Level check” on the home page, and we suggest the right level.'],
    ['Where are the class reports?', 'After the class, tap “Report” under “Finished” in your schedule.'],
  ],
  more: 'Read the guide to the first class',
};

type Query = {Querystring: {country?: string}};

const wordsFor = ({query, headers}: FastifyRequest<Query>) =>
  (query.country ? /^(cn|hk|mo|tw)$/i.test(query.country) : headers['accept-language']?.startsWith('zh'))
    ? {lang: 'zh', words: chinese}
    : {lang: 'en', words: english};

const guideStyle = `
body{padding:0 0 48px}
header{padding:104px 20px 32px;background:#32cdff;color:#fff}
header h1{margin:0;color:#fff;font-size:26px}
header p{margin:4px 0 0}
section{margin:24px 20px 0}
section img{display:block;width:100%;border-radius:14px}
section h2{margin:12px 0 0}`;

const questionStyle = `
details{border-bottom:1px solid #f2f3f4;padding:14px 0}
summary{color:#282b31;font-weight:bold;cursor:pointer;list-style:none}
details p{margin:8px 0 0}
button{width:100%;height:48px;margin-top:32px;border:0;border-radius:24px;background:#32cdff;color:#fff;font:bold 16px Nunito,system-ui,sans-serif}`;

/** What the service's web site tells families about their first class. */
export default function helpPages(service: Service) {
  service.http.get<Query>('/pages/all/howto', (request, reply) => {
    const {lang, words} = wordsFor(request);
    const steps = words.steps.map(
      ([picture, heading, text], index) =>
        `<section><img src="/resource/${picture}" alt=""><h2>${index + 1}. ${heading}</h2><p>${text}</p></section>`,
    );
    const body = `<header><h1>${words.howTo}</h1><p>${words.intro}</p></header>${steps.join('')}`;
    return reply.type('text/html; charset=utf-8').send(webPage({lang, title: words.howTo, style: guideStyle, body}));
  });

  service.http.get<Query>('/pages/all/faq', (request, reply) => {
    const {lang, words} = wordsFor(request);
    const questions = words.questions.map(
      ([question, answer]) => `<details><summary>${question}</summary><p>${answer}</p></details>`,
    );
    const guide = {page: 'webPage', params: {url: `${request.protocol}://${request.host}/pages/all/howto?topBar=1`}};
    const link = `<button>${words.more}</button>
<script>document.querySelector('button').onclick = () => postMessage(${JSON.stringify(JSON.stringify(guide))})</script>`;
    return reply
      .type('text/html; charset=utf-8')
      .send(webPage({lang, title: words.faq, style: questionStyle, body: questions.join('') + link}));
  });
}
