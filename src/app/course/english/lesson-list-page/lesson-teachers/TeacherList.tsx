import {useState, type ReactElement} from 'react';
import {View} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {RowButton} from '@/app/components/kit/row-button/RowButton';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {TeacherRow} from '@/app/components/teacher-row/TeacherRow';
import {useText} from '@/localization/catalogue';
import {useModel} from '@/models/core/Model';
import {recommendTeacherModel, type RecommendTeacherRecord} from '@/models/teacher/recommendTeacherModel';
import {userModel} from '@/models/user/userModel';
import {TeacherShapes} from './TeacherShapes';

type Props = {
  lessonId?: number;
  /** The lesson or unit whose teachers these are: they are asked for anew when it changes. */
  subjectId: number;
  businessEntityId: number;
  /** The times that suit the family, in unix seconds, with commas: begin and end by turns. */
  dateRanges?: string;
  empty: ReactElement;
  onPress: (teacher: RecommendTeacherRecord) => void;
  onBook: (teacher: RecommendTeacherRecord) => void;
};

/** Who can teach a lesson. Its rows are those of its own newest question, whatever else the app asks meanwhile. */
export function TeacherList({lessonId, subjectId, businessEntityId, dateRanges, empty, onPress, onBook}: Props) {
  const {book} = useText().lessonStatus;
  const locationId = useModel(userModel, user => user.locationId);
  const [teachers, setTeachers] = useState<readonly RecommendTeacherRecord[]>([]);
  const {ready, netError, fetchState} = useFetch(
    () => recommendTeacherModel.fetchRecommendTeacher(lessonId, businessEntityId, locationId, undefined, dateRanges),
    [subjectId, dateRanges, locationId],
    {onSuccess: ({response}) => setTeachers(response.data.recommendationTeachersV2 ?? [])},
  );
  if (netError)
    return (
      <View style={styles.failure}>
        <BasePage isChildComponent {...fetchState} />
      </View>
    );
  if (!ready) return <TeacherShapes />;
  if (teachers.length === 0) return empty;
  return (
    <View>
      {teachers.map(record => (
        <TeacherRow
          key={record.teacherId}
          teacher={record.teacher}
          rating={record.performance?.teacherRating180d}
          // Nobody can be booked who has left the school.
          button={record.teacher && <RowButton title={book} onPress={() => onBook(record)} />}
          onPress={() => onPress(record)}
        />
      ))}
    </View>
  );
}

const styles = createStyle({failure: {height: 280}});
