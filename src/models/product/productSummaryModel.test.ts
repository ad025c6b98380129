import {serve} from '@test/serve';
import {COUNTRY_CN, COUNTRY_MN, setCountryByKey} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {productSummaryModel} from './productSummaryModel';

/** The service's numbers of those who hold the classes. */
const [MATH, CHINESE_TEACHERS, MONGOLIA] = [20, 4, 38];
const CLASS_AT = 1_800_000_000;

test.each([
  ['math', COUNTRY_CN, APP_IDS.MATH, [MATH]],
  ['English in Mongolia', COUNTRY_MN, APP_IDS.ENGLISH, [MONGOLIA, CHINESE_TEACHERS]],
])(
  'for a class of %s, a family reads only the credits that can pay for it on that day',
  async (_, country, appId, holders) => {
    setCountryByKey(country);
    serve({
      'GET /products/summary': ({query: {businessEntityId, beginAt}}) => ({
        left: businessEntityId === holders.join() && beginAt === CLASS_AT ? 2 : 9,
      }),
    });
    await productSummaryModel.getProductSummary({
      appIds: [appId],
      seriesId: 0,
      beginAt: CLASS_AT,
      position: 'appointment',
    });
    expect(productSummaryModel.state.appointment.left).toBe(2);
  },
);
