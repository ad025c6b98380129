import Copy from 'lucide-react-native/icons/copy';
import {View} from 'react-native';
import {RowButton} from '@/app/components/kit/row-button/RowButton';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {Toast} from '@/app/components/kit/toast/Toast';
import {RoomTypeId} from '@/constants/roomTypes';
import {useText} from '@/localization/catalogue';
import type {ReportedClass} from '@/models/appointment/appointmentRecords';
import type {RoomReviewRecord} from '@/models/report/reportRecords';
import {copyText} from '@/platform/clipboard';
import {ReportCard} from './ReportCard';
import {SKILLS, skillsText, type SkillComments} from './skillComments';

function CopyButton({text}: {text: string}) {
  const {copy, copySuccessTips} = useText().report;
  const press = async () => {
    if (await copyText(text)) Toast.show(copySuccessTips);
  };
  return <RowButton kind="tool" icon={Copy} title={copy} style={styles.copy} onPress={press} />;
}

type Props = Pick<ReportedClass, 'roomTypeV2'> & {review: Pick<RoomReviewRecord, 'recordText'> & SkillComments};

/** What the teacher wrote, to be copied: skill by skill after a class for one child, else in one piece. */
export function TeacherCommentBlock({roomTypeV2, review}: Props) {
  const text = useText().report;
  const isOneToOne = roomTypeV2?.id === RoomTypeId.OneToOne;
  if (isOneToOne && SKILLS.some(({field}) => review[field]))
    return (
      <ReportCard title={text.sectionComments} style={styles.card}>
        {SKILLS.map(({field, heading}) =>
          review[field] ? (
            <View key={field} style={styles.skill}>
              <Text style={styles.heading}>{heading}</Text>
              <I18nText style={styles.comment}>{review[field]}</I18nText>
            </View>
          ) : null,
        )}
        <View style={styles.tip}>
          <Text style={styles.tipText}>{text.sectionCommentsTips}</Text>
        </View>
        <CopyButton text={skillsText(review)} />
      </ReportCard>
    );
  const recordText = review.recordText ?? '';
  if (isOneToOne && !recordText) return null;
  return (
    <>
      <I18nText style={styles.comment}>{recordText}</I18nText>
      <CopyButton text={recordText} />
    </>
  );
}

const styles = createStyle({
  card: {marginTop: 0, marginHorizontal: -20},
  skill: {marginBottom: 16},
  heading: {fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: theme.text_color_strong},
  comment: {fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
  tip: {paddingVertical: 8, paddingHorizontal: 12, borderRadius: 8, backgroundColor: theme.fill_amber},
  tipText: {fontSize: 12, lineHeight: 18, color: theme.text_color_normal},
  copy: {alignSelf: 'flex-end', marginTop: 12},
});
