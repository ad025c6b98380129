import dayjs from 'dayjs';
import {CourseSeriesId} from '@/constants/courses';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {useModel} from '@/models/core/Model';
import {Button} from '../../button/Button';
import {cancelAppointment} from '../../cancel-appointment/cancelAppointment';
import {useFetch} from '../../hooks/useFetch';
import type {ScheduleSheetParams} from '../../schedule-action-sheet/params';
import {ScheduleActionSheet} from '../../schedule-action-sheet/ScheduleActionSheet';
import {Sample} from '../Sample';

const english = {courseId: 2, seriesId: CourseSeriesId.Base, appId: APP_IDS.ENGLISH, status: 0} as const;

/** Lessons of the sandbox's school. */
const LESSONS: Record<string, ScheduleSheetParams> = {
  English: {...english, lessonId: 2010, lessonName: 'Tickets, please!', courseName: 'General English'},
  'A long name': {
    ...english,
    lessonId: 2012,
    lessonName: 'What Are You Wearing Today, Little Duck?',
    courseName: 'General English',
  },
  Art: {
    lessonId: 171012,
    courseId: 171,
    seriesId: CourseSeriesId.Art,
    appId: APP_IDS.ART,
    status: 0,
    lessonName: '12.第一次画展',
    courseName: '美术课程',
    isPeriodCourse: true,
  },
};

type Booked = (typeof appointmentModel.state)[number];

const move = ({id, scheduleId, beginAt, appId, lesson, course, roomTypeV2}: Booked) =>
  lesson &&
  ScheduleActionSheet.show({
    lessonId: lesson.id,
    lessonName: lesson.name,
    courseName: course?.name,
    seriesId: course?.seriesId,
    status: 1,
    appointmentId: id,
    scheduleBeginAt: beginAt,
    roomTypeId: roomTypeV2?.id,
    scheduleId,
    appId,
  });

/** For a child that is signed in. */
export function BookingSheet() {
  const text = useText();
  const booked = useModel(appointmentModel);
  useFetch(() => appointmentModel.getAppointment());
  return (
    <>
      <Sample title="A new class">
        {Object.entries(LESSONS).map(([name, lesson]) => (
          <Button key={name} title={name} onPress={() => ScheduleActionSheet.show(lesson)} />
        ))}
      </Sample>
      {booked.map(one => (
        <Sample key={one.id} title={`${one.lesson?.name}, ${dayjs.unix(one.beginAt).format('MM-DD HH:mm')}`}>
          <Button kind="outlined" title={text.appointment.operationChangeTime} onPress={() => move(one)} />
          <Button kind="quiet" title={text.appointment.operationCancel} onPress={() => cancelAppointment(one)} />
        </Sample>
      ))}
    </>
  );
}
