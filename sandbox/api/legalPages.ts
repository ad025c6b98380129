import type {Service} from '../service.ts';

const pages: Record<string, {lang: string; title: string}> = {
  'html_cn/contract': {lang: 'zh', title: '用户协议'},
  'html_cn/privacy': {lang: 'zh', title: '隐私政策'},
  'html_cn/privacy-kids': {lang: 'zh', title: '儿童个人信息保护政策'},
  'html_en/contract': {lang: 'en', title: 'User Agreement'},
  'html_en/privacy': {lang: 'en', title: 'Privacy Policy'},
  'html_en/children-privacy': {lang: 'en', title: "Children's Privacy Policy"},
};

/** The agreements that a family reads before it starts. */
export default function legalPages(service: Service) {
  for (const [path, {lang, title}] of Object.entries(pages)) {
    const text =
      lang === 'zh'
        ? '这是本机演示服务的示例页面，正式文本由服务方提供。您在此输入的内容只保存在本机内存中，关闭后即清除。'
        : 'This is the sample page of the service on this machine; the real text comes from the operator. What you enter here stays in this machine’s memory and is gone when the service ends.';
    service.http.get(`/static/site-student/${path}.html`, (_request, reply) =>
      reply.type('text/html; charset=utf-8').send(
        `<!doctype html><html lang="${lang}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>body{font:16px/1.7 sans-serif;margin:24px;color:#333}</style><h1>${title}</h1><p>${text}</p></html>`,
      ),
    );
  }
}
