import {navigate} from '@/app/navigation/navigate';
import {useText} from '@/localization/catalogue';
import type {RecommendTeacherRecord} from '@/models/teacher/recommendTeacherModel';
import {TeacherRow} from '../classes/teacher-row/TeacherRow';
import {RowButton} from '../kit/row-button/RowButton';

type Props = {
  data: RecommendTeacherRecord;
  onPressAppointment: (teacherId: number) => void;
  /** The row opens the teacher's own page. */
  canViewDetail?: boolean;
};

/** A teacher with whom a class can be booked. */
export function TeacherItem({data: {teacherId, teacher, performance}, onPressAppointment, canViewDetail}: Props) {
  const {book} = useText().lessonStatus;
  return (
    <TeacherRow
      teacher={teacher}
      rating={performance?.teacherRating180d}
      button={
        <RowButton
          title={book}
          label={`${book} ${teacher?.nickname ?? ''}`}
          onPress={() => onPressAppointment(teacherId)}
        />
      }
      onPress={canViewDetail ? () => navigate('TeacherDetailPage', {teacherId}) : undefined}
    />
  );
}
