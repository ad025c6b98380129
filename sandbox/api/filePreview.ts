import type {Service} from '../service.ts';
import {webPage} from '../webPage.ts';
import type {World} from '../world.ts';

const addressOf = (url: string) => {
  try {
    return decodeURIComponent(Buffer.from(url, 'base64').toString());
  } catch {
    return '';
  }
};

/** Shows a file that a lesson gives the child to read. */
export default function filePreview(service: Service, world: World) {
  service.settings(() => ({filePreviewUrl: `${world.serviceUrl}/onlinePreview`}));

  service.http.get<{Querystring: {url?: string}}>('/onlinePreview', ({query}, reply) => {
    const address = addressOf(query.url ?? '');
    const isKnown = address.startsWith(`${world.serviceUrl}/resource/`) && !/["<>]/.test(address);
    const body = isKnown ? `<img src="${address}" alt="" style="width:100%">` : '<p>文件不存在</p>';
    return reply
      .code(isKnown ? 200 : 404)
      .type('text/html; charset=utf-8')
      .send(webPage({lang: 'zh', title: '课后资料', body}));
  });
}
