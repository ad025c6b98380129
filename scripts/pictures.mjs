// `node scripts/pictures.mjs` draws docs/screens.png anew, with the screens as they look now.
import path from 'node:path';
import {findBrowser} from './browser.mjs';
import {buildWeb} from './build.mjs';
import {checkNode, ensurePackages, root} from './setup.mjs';

/** Each with the language of the family that sees it. The first two are held sideways. */
const SHOWN = {
  PictureBookContentPage: 'en',
  'OfflineTestContentPage, vocabulary': 'zh',
  LessonListPage: 'en',
  ClassedReportPage: 'en',
  'ScoreDetailPage, to read': 'zh',
  MallPage: 'zh',
};

checkNode();
await ensurePackages();
const [{dir}, browserPath] = await Promise.all([buildWeb(), findBrowser()]);
process.env.CHROME_PATH = browserPath;
const {register} = await import('tsx/esm/api');
register();
const {startBrowser} = await import('../e2e/phone.ts');
const {readScreens} = await import('../e2e/screens/screens.ts');
const {tryScreens, WELL} = await import('../e2e/screens/tryScreens.ts');

const browser = await startBrowser();
const pictures = {};
const screens = new Map([...readScreens()].filter(([name]) => name in SHOWN));
await tryScreens(
  browser,
  screens,
  {languages: ['en', 'zh'], trials: [WELL], app: dir},
  ({screen, language, picture}) => {
    if (SHOWN[screen] === language) pictures[screen] = picture;
  },
);
const page = await browser.newPage({viewport: {width: 2000, height: 600}});
const drawn = Object.keys(SHOWN).map(name => `<img src="data:image/png;base64,${pictures[name].toString('base64')}">`);
await page.setContent(`<!doctype html><style>
  main {display: grid; grid: 252px 252px / 546px; grid-auto-columns: 240px; gap: 16px; width: max-content; padding: 16px;
    background: #e8f3f9}
  img {grid-row: 1 / 3; height: 520px; border-radius: 16px}
  img:nth-child(-n + 2) {grid-area: 1 / 1; height: 546px; transform-origin: 0 0; transform: translateY(252px) rotate(-90deg)}
  img:nth-child(2) {grid-row: 2}
  </style><main>${drawn.join('')}</main>`);
await page.locator('main').screenshot({path: path.join(root, 'docs', 'screens.png')});
await browser.close();
