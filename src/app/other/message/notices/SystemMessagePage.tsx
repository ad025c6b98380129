import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {View} from 'react-native';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import {FIREBASE_SCREEN_SYSTEM_NOTIFICATIONS} from '@/constants/analytics';
import {useText} from '@/localization/catalogue';
import {SYSTEM_MESSAGE_TYPE} from '@/models/message/messageModel';
import type {NoticeRecord} from '@/models/message/messageRecords';
import {NoticeCard} from './NoticeCard';
import {NoticeList} from './NoticeList';

const renderNotice = ({item}: {item: NoticeRecord}) => (
  <NoticeCard notice={item}>
    <View style={styles.texts}>
      <I18nText isBold style={styles.title}>
        {item.title}
      </I18nText>
      {item.body ? <I18nText style={styles.body}>{item.body}</I18nText> : null}
    </View>
    {item.actionTitle ? (
      <View style={styles.foot}>
        <I18nText isBold numberOfLines={1} style={styles.action}>
          {item.actionTitle}
        </I18nText>
        <LineIcon icon={ChevronRight} size={16} />
      </View>
    ) : null}
  </NoticeCard>
);

/** What the family must know about its classes and its account. */
export function SystemMessagePage({initData}: {initData?: boolean}) {
  const text = useText();
  return (
    <NoticeList
      target={SYSTEM_MESSAGE_TYPE}
      title={text.message.systemNotification}
      firebaseScreen={FIREBASE_SCREEN_SYSTEM_NOTIFICATIONS}
      initData={initData}
      renderItem={renderNotice}
    />
  );
}

const styles = createStyle({
  texts: {gap: 18, padding: 16},
  title: {fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
  body: {fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 52,
    marginHorizontal: 16,
    borderTopWidth: 1,
    borderColor: theme.fine_line.backgroundColor,
  },
  action: {flex: 1, fontSize: 14, lineHeight: 22, color: theme.text_color_medium},
});
