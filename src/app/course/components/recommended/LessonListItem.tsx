import {memo} from 'react';
import {View} from 'react-native';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {LessonRow} from '@/app/components/lessons/LessonRow';
import {LessonStatusTag} from '@/app/components/lessons/LessonStatusTag';
import {navigate} from '@/app/navigation/navigate';
import {LessonStatus} from '@/constants/lessons';
import {APP_IDS} from '@/constants/subjects';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {useModel} from '@/models/core/Model';
import {userCourseModel} from '@/models/course/userCourseModel';
import type {LessonRecord} from '@/models/lesson/lessonRecords';
import {statusOfMathReview} from '@/models/lesson/practice';
import {userLessonModel} from '@/models/lesson/userLessonModel';
import {lessonWords} from './lessonWords';

type Props = {courseId: number; lesson: LessonRecord; appId: APP_IDS};

/** Without the line below it, in units of the design. */
export const LESSON_LIST_ITEM_HEIGHT = 130;

/** A lesson in the list of a whole course, which is not booked from here. */
export const LessonListItem = memo(function LessonListItem({courseId, lesson, appId}: Props) {
  const {id, trial, review = false} = lesson;
  const own = useModel(userLessonModel, all => all[id]);
  const ofCourse = useModel(userCourseModel, all => all[courseId]?.find(({lessonId}) => lessonId === id));
  const isBooked = useModel(appointmentModel, all => all.some(({lesson: booked}) => booked?.id === id));
  const progress = own && Object.keys(own).length > 0 ? own : (ofCourse ?? {});
  const isMathReview = review && appId === APP_IDS.MATH_K12;
  const ownStatus = isMathReview ? statusOfMathReview(progress) : progress.status;
  const status = isBooked ? LessonStatus.Booked : ownStatus;
  return (
    <View style={styles.row}>
      <LessonRow
        lesson={{...lessonWords(lesson, appId), isTrial: trial}}
        tag={status !== LessonStatus.Book && <LessonStatusTag size="sm" bookedIsTag status={status} />}
        onPress={() => navigate('LessonDetailPage', {lessonId: id, courseId, appId})}
      />
    </View>
  );
});

const styles = createStyle({
  // The picture stands a little higher than in rows that can have a foot.
  row: {height: LESSON_LIST_ITEM_HEIGHT + 1, justifyContent: 'flex-end', overflow: 'hidden'},
});
