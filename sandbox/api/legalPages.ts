import type {Service} from '../service.ts';
import {webPage} from '../webPage.ts';

type Agreement = {title: string; intro: string; sections: [heading: string, text: string][]};

const chinese: Record<string, Agreement> = {
  contract: {
    title: '用户协议',
    intro: '欢迎使用澜朵。这是本机演示服务的示例文本，正式协议由服务方提供。',
    sections: [
      ['一、账号', '账号由家长注册和管理。一个账号可以为多个孩子建立学习档案，每个孩子的课程和进度彼此独立。'],
      [
        '二、课程与约课',
        '购买课程后，您可以在课表中选择适合孩子的时间。开课前可以改期或取消，具体时限以约课页面为准。',
      ],
      ['三、课堂规则', '请为孩子准备安静的环境。课堂内容仅供本人学习使用，请勿录制或转发其他孩子的画面。'],
      ['四、退费', '未使用的课时可以申请退费。退费按实际支付金额和剩余课时计算，并退回原支付账户。'],
      ['五、联系我们', '对本协议有任何疑问，请在“我的”页面联系客服。'],
    ],
  },
  privacy: {
    title: '隐私政策',
    intro: '我们只收集提供服务所必需的信息。这是本机演示服务的示例文本，您输入的内容只保存在本机内存中，关闭后即清除。',
    sections: [
      ['一、我们收集的信息', '注册时需要手机号或邮箱；为孩子建立档案时需要昵称和生日，用来推荐合适的课程。'],
      ['二、设备权限', '上课需要摄像头和麦克风，上传作品需要相册。每项权限都会在使用时征求您的同意，并可随时关闭。'],
      ['三、信息的使用', '学习记录用于生成课后报告。未经您的同意，我们不会向他人提供您和孩子的信息。'],
      ['四、您的权利', '您可以随时查看、更正和删除信息，也可以在设置中撤回授权或注销账号。'],
    ],
  },
  'privacy-kids': {
    title: '儿童个人信息保护政策',
    intro: '孩子的信息需要格外小心地保护。这是本机演示服务的示例文本，正式政策由服务方提供。',
    sections: [
      ['一、监护人同意', '孩子使用澜朵前，需要由监护人阅读并同意本政策。'],
      ['二、课堂中的声音和画面', '录音只用于口语评测，课堂回放只有您的家庭可以观看。'],
      ['三、保存期限', '课程结束后，录音和作品按您的选择保留或删除。'],
    ],
  },
};

const english: Record<string, Agreement> = {
  contract: {
    title: 'User Agreement',
    intro:
      'Welcome to Tarvo. This is the sample text of the service on this machine; the real one comes from the operator.',
    sections: [
      [
        '1. Your account',
        'A parent registers and manages the account. It can hold several children, each with their own lessons.',
      ],
      [
        '2. Lessons and booking',
        'Choose times that suit your child. Until a class begins you can move or cancel it, as the booking page says.',
      ],
      [
        '3. In the classroom',
        'Please find a quiet place. Lessons are for your child alone: do not record or share other children.',
      ],
      ['4. Refunds', 'Lessons that were not used can be refunded, by what you paid and what is left.'],
      ['5. Contact', 'If anything is unclear, write to us from the “Me” tab.'],
    ],
  },
  privacy: {
    title: 'Privacy Policy',
    intro:
      'We collect only what the lessons need. This is a sample text: what you enter here stays in this machine’s memory and is gone when the service ends.',
    sections: [
      [
        '1. What we collect',
        'A phone number or e-mail address to sign in, and your child’s nickname and birthday to suggest lessons.',
      ],
      ['2. Camera, microphone, photos', 'Each is asked for when it is needed, and you can turn it off at any time.'],
      ['3. How it is used', 'Learning records become class reports. Nobody else receives them without your consent.'],
      ['4. Your rights', 'You can see, correct and delete your data, or close the account in the settings.'],
    ],
  },
  'children-privacy': {
    title: 'Children’s Privacy Policy',
    intro: 'Children’s data needs special care. This is a sample text; the real policy comes from the operator.',
    sections: [
      ['1. Consent', 'A parent reads and accepts this policy before a child uses Tarvo.'],
      ['2. Voice and video', 'Recordings serve to score pronunciation. Only your family can watch a class again.'],
      ['3. How long we keep it', 'After a course ends, recordings and artworks are kept or deleted as you choose.'],
    ],
  },
};

/** The agreements that a family reads before it starts. `hiddenTitle=1` leaves the title to the app's own bar. */
export default function legalPages(service: Service) {
  const add = (lang: string, folder: string, agreements: Record<string, Agreement>) => {
    for (const [name, {title, intro, sections}] of Object.entries(agreements)) {
      const text = sections.map(([heading, words]) => `<h2>${heading}</h2><p>${words}</p>`).join('');
      service.http.get<{Querystring: {hiddenTitle?: string}}>(
        `/static/site-student/${folder}/${name}.html`,
        ({query}, reply) => {
          const heading = query.hiddenTitle === '1' ? '' : `<h1>${title}</h1>`;
          return reply
            .type('text/html; charset=utf-8')
            .send(webPage({lang, title, body: `${heading}<p>${intro}</p>${text}`}));
        },
      );
    }
  };
  add('zh', 'html_cn', chinese);
  add('en', 'html_en', english);
}
