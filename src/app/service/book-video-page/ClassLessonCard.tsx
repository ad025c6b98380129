import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {View} from 'react-native';
import {useThrottleFn} from '@/app/components/kit/hooks/useThrottleFn';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {PlayMark} from '@/app/components/kit/play-mark/PlayMark';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {I18nText} from '@/app/components/kit/text/I18nText';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {enterRecordedClass} from '@/app/components/lessons/video-lessons/enterRecordedClass';
import {FooterDivider} from '@/app/components/lessons/video-lessons/FooterButton';
import type {VideoRow} from '@/app/components/lessons/video-lessons/videoRows';
import {LessonPicture} from '@/app/components/lessons/video-lessons/LessonPicture';
import {TestButton} from '@/app/components/lessons/video-lessons/TestButtons';
import {CLASSROOM_RECORD_TEACHER_TYPE} from '@/constants/lessons';
import {useText} from '@/localization/catalogue';
import {DOUBLE_TAP_MS} from '@/utils/pacing';
import {cardStyles} from './cardStyles';

const {foreign, chinese} = CLASSROOM_RECORD_TEACHER_TYPE;
const HIT_SLOP = {top: 4};

/** A lesson with two recorded classes: one with a foreign teacher, one with a Chinese one. */
export function ClassLessonCard({row: {courseId, lessonId, name, coverUri, isReview}}: {row: VideoRow}) {
  const {enVideoCourse, cnVideoCourse} = useText().service;
  const enterChinese = useThrottleFn(() => void enterRecordedClass({lessonId, isCNTeacher: chinese}), DOUBLE_TAP_MS);
  return (
    <View style={cardStyles.card}>
      <LessonPicture
        name={`${name}, ${enVideoCourse}`}
        uri={coverUri}
        style={cardStyles.picture}
        onPress={() => enterRecordedClass({lessonId, isCNTeacher: foreign})}>
        <PlayMark />
        <Text style={styles.label}>{enVideoCourse}</Text>
      </LessonPicture>
      <TouchableOpacity
        aria-label={`${name}, ${cnVideoCourse}`}
        hitSlop={HIT_SLOP}
        style={styles.bar}
        onPress={enterChinese}>
        <Text style={styles.barTitle}>{cnVideoCourse}</Text>
        <LineIcon icon={ChevronRight} size={20} color={theme.text_color_weak} />
      </TouchableOpacity>
      <View style={cardStyles.footer}>
        <I18nText isBold numberOfLines={2} style={cardStyles.name}>
          {name}
        </I18nText>
        {!isReview && (
          <>
            <TestButton isSmall kind="preview" courseId={courseId} lessonId={lessonId} />
            <FooterDivider />
          </>
        )}
        <TestButton isSmall kind="review" courseId={courseId} lessonId={lessonId} />
      </View>
    </View>
  );
}

const styles = createStyle({
  label: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    height: 26,
    paddingHorizontal: 10,
    borderTopRightRadius: 8,
    fontSize: 14,
    lineHeight: 26,
    color: theme.text_color_strong,
    backgroundColor: theme.fill_base,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    paddingHorizontal: 10,
    backgroundColor: theme.fill_page,
  },
  barTitle: {fontSize: 14, lineHeight: 22, color: theme.text_color_strong},
});
