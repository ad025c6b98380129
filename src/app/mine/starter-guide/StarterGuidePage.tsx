import {HOW_START_STATIC_PAGE, QUESTION_STATIC_PAGE} from '@/app/components/sign-in/agreement-and-policy/staticPages';
import {navigate} from '@/app/navigation/navigate';
import {FIREBASE_SCREEN_GUIDE_NEW_USER} from '@/constants/analytics';
import {formatUrlByCountry} from '@/constants/countries';
import {t, useText, type TextKey} from '@/localization/catalogue';
import {AccountPage} from '../account-page/AccountPage';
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
    <AccountPage title={text.mine.starterGuide} firebaseScreen={FIREBASE_SCREEN_GUIDE_NEW_USER}>
      <RowGroup>
        {SETTING_LIST.map(({title, type}) => (
          <LinkRow
            key={title}
            title={t(title)}
            onPress={() => navigate('WebPage', {url: formatUrlByCountry(PAGES[type])})}
          />
        ))}
      </RowGroup>
    </AccountPage>
  );
}
