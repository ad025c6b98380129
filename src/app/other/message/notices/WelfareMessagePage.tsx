import {View} from 'react-native';
import {DefaultImage} from '@/app/components/kit/default-image/DefaultImage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {theme} from '@/app/components/kit/theme/theme';
import {FIREBASE_SCREEN_CUSTOMER_BENEFITS} from '@/constants/analytics';
import {useText} from '@/localization/catalogue';
import {WELFARE_MESSAGE_TYPE} from '@/models/message/messageModel';
import type {NoticeRecord} from '@/models/message/messageRecords';
import {NoticeCard} from './NoticeCard';
import {NoticeList} from './NoticeList';

const renderNotice = ({item}: {item: NoticeRecord}) => (
  <NoticeCard notice={item}>
    <DefaultImage url={item.image} style={styles.picture} defaultViewStyle={styles.background} />
    <View style={styles.texts}>
      <I18nText isBold style={styles.title}>
        {item.title}
      </I18nText>
      {item.body ? <I18nText style={styles.body}>{item.body}</I18nText> : null}
    </View>
  </NoticeCard>
);

/** What the family may gain: offers, gifts and events. */
export function WelfareMessagePage({initData}: {initData?: boolean}) {
  const text = useText();
  return (
    <NoticeList
      target={WELFARE_MESSAGE_TYPE}
      title={text.message.tarvoWelfare}
      firebaseScreen={FIREBASE_SCREEN_CUSTOMER_BENEFITS}
      initData={initData}
      renderItem={renderNotice}
    />
  );
}

const styles = createStyle({
  picture: {width: '100%', height: 147},
  background: {backgroundColor: '#EFEFEF'},
  texts: {gap: 4, paddingTop: 12, paddingHorizontal: 16, paddingBottom: 16},
  title: {fontSize: 16, lineHeight: 24, color: theme.text_color_strong},
  body: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
});
