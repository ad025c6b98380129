import dayjs from 'dayjs';
import {cancelAppointment} from '@/app/components/classes/cancelAppointment';
import {Button} from '@/app/components/kit/button/Button';
import {useFetch} from '@/app/components/kit/hooks/useFetch';
import {SheetStatus, type ScheduleSheetParams} from '@/app/components/schedule-action-sheet/params';
import {ScheduleActionSheet} from '@/app/components/schedule-action-sheet/ScheduleActionSheet';
import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {DurationId} from '@/constants/classTiming';
import {CourseSeriesId} from '@/constants/courses';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {useText} from '@/localization/catalogue';
import {appointmentModel} from '@/models/appointment/appointmentModel';
import {useModel} from '@/models/core/Model';
import {Sample} from '../Sample';

const english = {
  courseId: 2,
  seriesId: CourseSeriesId.Base,
  appId: APP_IDS.ENGLISH,
  status: SheetStatus.NewClass,
} as const;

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
    status: SheetStatus.NewClass,
    lessonName: '12.第一次画展',
    courseName: '美术课程',
    isPeriodCourse: true,
  },
};

const WITH_A_TEACHER: Record<string, ScheduleSheetParams> = {
  'English, one to one': {
    ...english,
    lessonId: 2011,
    lessonName: 'By the lake',
    courseName: 'General English (1V1)',
    roomTypeId: RoomTypeId.OneToOne,
    businessEntityId: BUSINESS_ENTITY_IDS.t_arvo_cn,
    isAppointmentByTeacher: true,
    teacher: {id: 502, nickname: 'Grace', headerSmall: 'teachers/grace.svg'},
  },
  Piano: {
    lessonId: 351008,
    courseId: 351,
    seriesId: CourseSeriesId.Piano,
    appId: APP_IDS.PIANO,
    status: SheetStatus.NewClass,
    businessEntityId: BUSINESS_ENTITY_IDS.t_arvo_piano,
    durationId: DurationId.Minutes25,
    teacher: {id: 508, nickname: '顾晓音'},
  },
};

type Booked = (typeof appointmentModel.state)[number];

/** One-to-one classes keep their time and get another teacher. */
const move = ({id, scheduleId, beginAt, appId, lesson, course, roomTypeV2, teacher}: Booked) =>
  lesson &&
  ScheduleActionSheet.show({
    lessonId: lesson.id,
    lessonName: lesson.name,
    courseName: course?.name,
    seriesId: course?.seriesId,
    status: SheetStatus.BookedClass,
    appointmentId: id,
    scheduleBeginAt: beginAt,
    roomTypeId: roomTypeV2?.id,
    scheduleId,
    appId,
    isAppointmentByTeacher: roomTypeV2?.id === RoomTypeId.OneToOne,
    teacher: teacher ?? undefined,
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
      <Sample title="With a teacher">
        {Object.entries(WITH_A_TEACHER).map(([name, lesson]) => (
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
