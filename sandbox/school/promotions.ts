import type {Account} from '../world.ts';
import {inLanguageOf, once, readData, type Text} from './data.ts';
import {linkTo, productPage} from './links.ts';
import {currencyOf, findPackage} from './products.ts';
import {SUBJECTS, type SubjectKey} from './subjects.ts';

type Source = {
  place: keyof typeof POSITIONS;
  title: Text;
  about?: Text;
  picture: string;
  leadsTo?: string;
  subject?: SubjectKey;
  products?: string[];
};
const POSITIONS = {banner: 0, icon: 1, card: 2, popup: 3, purchase: 5};
/** Jumps: a web address or a page, and what the app itself has. */
const WEB = 3;
const LOCAL = 6;
const localPages: Record<string, number | undefined> = {'coin mall': 1, scholarship: 2, 'customer service': 3};

const promotions = once(() => readData<Source[]>('promotions'));

/** What the home page offers, in the language and the money of the family; signed out, of the platform's region. */
export function promotionsFor(family: Pick<Account, 'countryId'>, serviceUrl: string) {
  const now = Math.floor(Date.now() / 1000);
  const say = (text: Text) => inLanguageOf(family, text);
  const products = (keys: string[]) =>
    keys.flatMap((key, order) => {
      const product = findPackage(key);
      const price = product?.price[currencyOf(family)];
      if (!product || price === undefined) return [];
      const target = {app: productPage(serviceUrl, key), pageTitle: say(product.name)};
      const {id: productId, trial: isTrail, classes: lessonCount} = product;
      return [
        {productId, order, name: say(product.name), price, isTrail, lessonCount, redirection: {type: WEB, target}},
      ];
    });
  return promotions()
    .map((promotion, index) => {
      const {place, title, about, picture, leadsTo, subject, products: keys = []} = promotion;
      const local = localPages[leadsTo ?? ''];
      const jump = local ? {local} : {app: linkTo(leadsTo, serviceUrl), pageTitle: say(title)};
      return {
        id: 9501 + index,
        title: say(title),
        mainTitle: say(title),
        subTitle: about && say(about),
        position: POSITIONS[place],
        appId: subject ? SUBJECTS[subject].appId : 0,
        homeRecommend: Number(subject === 'english' || subject === 'math'),
        info: [{img: `/${picture}.svg`, jumpType: local ? LOCAL : WEB, jump}],
        productConfigs: products(keys),
        beginAt: now - 30 * 24 * 3600,
        endAt: now + 30 * 24 * 3600,
        logoutVisible: place !== 'popup',
      };
    })
    .filter(({position, productConfigs}) => position !== POSITIONS.purchase || productConfigs.length > 0);
}
