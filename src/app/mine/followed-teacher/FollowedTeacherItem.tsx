import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {TeacherRow} from '@/app/components/classes/teacher-row/TeacherRow';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';
import {navigate} from '@/app/navigation/navigate';
import type {FollowedTeacher} from '@/models/teacher/followedTeachersModel';

export const FollowedTeacherItem = ({data: {teacherId, teacher, performance}}: {data: FollowedTeacher}) => (
  <TeacherRow
    teacher={teacher}
    rating={performance?.teacherRating180d}
    ratingStyle={styles.rating}
    hasLine={false}
    button={<LineIcon icon={ChevronRight} size={16} color={theme.text_color_disabled} style={styles.arrow} />}
    onPress={() => navigate('TeacherDetailPage', {teacherId})}
  />
);

const styles = createStyle({
  rating: {fontSize: 12, lineHeight: 18},
  arrow: {pointerEvents: 'none'},
});
