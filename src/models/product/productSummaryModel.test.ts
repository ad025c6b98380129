import {serve} from '@test/serve';
import {COUNTRY_CN, COUNTRY_MN, setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {productSummaryModel} from './productSummaryModel';

/** The service's numbers of those who hold the classes. */
const [MATH, CHINESE_TEACHERS, MONGOLIA] = [20, 4, 38];
const CLASS = {beginAt: 1_800_000_000, roomType: 2, lessonId: 7};

test.each([
  ['math', COUNTRY_CN, APP_IDS.MATH, [MATH]],
  ['English in Mongolia', COUNTRY_MN, APP_IDS.ENGLISH, [MONGOLIA, CHINESE_TEACHERS]],
])('for a class of %s, a family reads only the credits that can pay for it', async (_, country, appId, holders) => {
  setCountryByKey(country);
  serve({
    'GET /products/summary': ({query: {businessEntityId, beginAt, roomType, lessonId, isTrial}}) => {
      const asked = [businessEntityId, beginAt, roomType, lessonId, isTrial];
      return {left: asked.join(';') === [holders.join(), ...Object.values(CLASS), 0].join(';') ? 2 : 9};
    },
  });
  await productSummaryModel.getProductSummary({
    appIds: [appId],
    seriesId: 0,
    trial: false,
    ...CLASS,
    position: 'appointment',
  });
  expect(productSummaryModel.state.appointment.left).toBe(2);
});
