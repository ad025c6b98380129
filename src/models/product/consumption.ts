import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {checkCountry, COUNTRY_MN} from '@/constants/countries';
import {APP_IDS} from '@/constants/subjects';
import {LANGUAGE_EN, LANGUAGE_ZH, getLanguage} from '@/localization/language';

const ids = BUSINESS_ENTITY_IDS;

const englishEntities = () =>
  checkCountry(COUNTRY_MN)
    ? [ids.t_arvo_mongolia, ids.t_arvo_cn]
    : [
        ids.t_arvo,
        ids.t_arvo_cn,
        ids.t_arvo_hongkong,
        ids.t_arvo_school,
        ids.t_arvo_training_camp,
        ids.t_arvo_read_book,
        ids.t_arvo_read_book_1v1,
      ];

/** The business entities whose credits the given subjects use up. */
export function getConsumptionBusinessEntityIds(appIds: readonly APP_IDS[]): number[] {
  const entities: [APP_IDS, number[]][] = [
    [APP_IDS.MATH, [ids.t_arvo_math]],
    [APP_IDS.ART, [ids.t_arvo_art]],
    [APP_IDS.ELOQUENCE, [ids.t_arvo_eloquence]],
    [APP_IDS.MATH_K12, [ids.t_arvo_math_k12]],
    [APP_IDS.READ_SPECULATIVE, [ids.t_arvo_read_speculative]],
    [APP_IDS.PIANO, [ids.t_arvo_piano]],
    [APP_IDS.ENGLISH, englishEntities()],
  ];
  return entities.flatMap(([appId, own]) => (appIds.includes(appId) ? own : []));
}

/** The name of a consumption record in the language in use, else in English, else in Chinese. */
export function getConsumptionName(names: readonly {lang: string; name: string}[]) {
  const languageOf = (lang: string) => (lang === 'zh-cn' ? LANGUAGE_ZH : lang);
  const named = [getLanguage(), LANGUAGE_EN, LANGUAGE_ZH].map(wanted =>
    names.find(({lang}) => languageOf(lang) === wanted),
  );
  return named.find(name => name !== undefined)?.name;
}
