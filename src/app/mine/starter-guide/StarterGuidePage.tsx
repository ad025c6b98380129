import {HOW_START_STATIC_PAGE, QUESTION_STATIC_PAGE} from '@/app/components/agreement-and-policy/staticPages';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {navigate} from '@/app/navigation/navigate';
import {FIREBASE_SCREEN_GUIDE_NEW_USER} from '@/constants/analytics';
import {formatUrlByCountry} from '@/constants/countries';
import {t, useText, type TextKey} from '@/localization/catalogue';
import {LinkRow} from '../link-row/LinkRow';
import {RowGroup} from '../link-row/RowGroup';

enum GuideItemType {
  Faq,
  Guide,
}

const SETTING_LIST: {title: TextKey; type: GuideItemType}[] = [
  {title: 'mine.faq', type: GuideItemType.Faq},
  {title: 'mine.guide', type: GuideItemType.Guide},
];

const PAGES = {[GuideItemType.Faq]: QUESTION_STATIC_PAGE, [GuideItemType.Guide]: HOW_START_STATIC_PAGE};

/** Help for families that are new here, signed in or not. */
export function StarterGuidePage() {
  const text = useText();
  return (
    <BasePage
      showContent
      firebaseScreen={FIREBASE_SCREEN_GUIDE_NEW_USER}
      navBarProps={{title: text.mine.starterGuide}}
      contentContainerStyle={styles.page}>
      <RowGroup>
        {SETTING_LIST.map(({title, type}) => (
          <LinkRow
            key={title}
            title={t(title)}
            onPress={() => navigate('WebPage', {url: formatUrlByCountry(PAGES[type])})}
          />
        ))}
      </RowGroup>
    </BasePage>
  );
}

const styles = createStyle({page: {backgroundColor: theme.fill_page}});
