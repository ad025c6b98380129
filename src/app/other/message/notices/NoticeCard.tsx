import type {ReactNode} from 'react';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {onPressMessageTemplateItem} from '@/app/components/links/messageLinks';
import type {NoticeRecord} from '@/models/message/messageRecords';
import {formatTimestamp} from '@/utils/dates';

type Props = {notice: NoticeRecord; children: ReactNode};

/** The white card of a notice, below the time when it came. A tap follows the notice's link. */
export const NoticeCard = ({notice: {notifyAt, action}, children}: Props) => (
  <>
    {notifyAt ? <Text style={styles.time}>{formatTimestamp(notifyAt * 1000)}</Text> : null}
    <TouchableOpacity
      role={action ? 'button' : 'none'}
      disabled={!action}
      style={styles.card}
      onPress={() => onPressMessageTemplateItem(action ?? '')}>
      {children}
    </TouchableOpacity>
  </>
);

const styles = createStyle({
  time: {fontSize: 12, lineHeight: 32, color: theme.text_color_normal, textAlign: 'center'},
  card: {marginBottom: 16, borderRadius: 12, overflow: 'hidden', backgroundColor: theme.fill_base},
});
