import {fields, integer, oneOf} from '../fields.ts';
import {CHINA, USA} from '../school/data.ts';
import {popupActivities, promotionsFor} from '../school/promotions.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** The `countryId` of each region, by the number with which the app asks for the region's promotions. */
const COUNTRIES: Record<number, number | undefined> = {
  2: CHINA,
  4: 82,
  5: 81,
  6: USA,
  7: 66,
  8: 62,
  9: 60,
  10: 852,
  11: 976,
};

/** What the home tab offers. */
export default function promotions(service: Service, world: World) {
  service.settings(() => ({weChatSiteUrl: world.serviceUrl}));

  const query = fields({platform: integer(), preview: oneOf(0), appId: oneOf(-1)});
  service.get('/s/events/promotions/public', {query, open: true}, ({query: {platform}}) =>
    promotionsFor({countryId: COUNTRIES[platform] ?? USA}, world.serviceUrl).map(({info, ...promotion}) => ({
      ...promotion,
      info: info.map(part => ({...part, img: `${world.serviceUrl}/resource${part.img}`})),
    })),
  );
  service.staticJson('/app/parent/popup-activity/data.json', () => popupActivities(world.serviceUrl));

  const privileges = world.of('privileges', () => new Set<string>());
  const nameOf = (childId: number, productId: string) => `${childId}-${productId}`;
  service.get('/s/my/products/:id/privilege', {}, ({child, params: {id = ''}}) =>
    privileges.has(nameOf(child.id, id)) ? {productId: Number(id)} : {},
  );
  service.post('/s/my/products/:id/privilege', {}, ({child, params: {id = ''}}) => {
    privileges.add(nameOf(child.id, id));
    return {productId: Number(id)};
  });
}
