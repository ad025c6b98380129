import {BUSINESS_ENTITY_IDS} from '@/constants/businessEntities';
import {CourseSeriesId} from '@/constants/courses';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {chain} from '@/localization/catalogue';
import {setLanguage} from '@/localization/language';
import {Alert} from '../../kit/alert/Alert';
import {SheetStatus} from '../../schedule-action-sheet/params';
import {ScheduleActionSheet} from '../../schedule-action-sheet/ScheduleActionSheet';
import {changeTeacher, changeTime, courseAndUnit, sheetParamsOf} from './bookedClass';

const alert = jest.spyOn(Alert, 'show').mockImplementation();
const sheet = jest.spyOn(ScheduleActionSheet, 'show').mockResolvedValue();
const NOW = 1_800_000_000;
const DAY = 24 * 3600;

const booked = (beginAt: number, roomType: RoomTypeId, businessEntityId: number = BUSINESS_ENTITY_IDS.t_arvo) => ({
  id: 5,
  roomId: 6,
  scheduleId: 7,
  beginAt,
  businessEntityId,
  roomTypeV2: {id: roomType, name: ''},
  lesson: {id: 8, name: '12', chapterId: 9, chapterIndex: 0},
  course: {id: 10, name: '英语', nameEn: 'English', seriesId: CourseSeriesId.Reach},
  teacher: {id: 11, nickname: 'Emma'},
});

beforeEach(() => {
  jest.useFakeTimers({now: NOW * 1000});
  jest.clearAllMocks();
});

test('another teacher can be chosen until 24 hours before the class', () => {
  changeTeacher(booked(NOW + DAY, RoomTypeId.OneToOne));
  expect(alert.mock.lastCall![0].content).toBe(chain.appointment.oneToOne24HoursLimit);
  expect(sheet).not.toHaveBeenCalled();
  changeTeacher(booked(NOW + DAY + 1, RoomTypeId.OneToOne));
  expect(sheet.mock.lastCall![0]).toMatchObject({
    appointmentId: 5,
    status: SheetStatus.BookedClass,
    isAppointmentByTeacher: true,
  });
});

test.each([
  ['in English outside China', 'ko', {}, 'English'],
  ['with its unit', 'zh', {withUnit: true}, '英语 Unit1'],
  ['without its unit', 'zh', {}, '英语'],
] as const)('the sheet names the course %s', async (_, language, options, courseName) => {
  await setLanguage(language);
  changeTeacher(booked(NOW + 2 * DAY, RoomTypeId.FourStudent, BUSINESS_ENTITY_IDS.t_arvo_hongkong), options);
  expect(sheet.mock.lastCall![0]).toMatchObject({courseName, isAppointmentByTeacher: true});
});

test('the sheet that moves a class knows its ids, its names and its kind', () => {
  changeTime(booked(NOW + 60, RoomTypeId.Live), {appId: APP_IDS.MATH});
  expect(sheet.mock.lastCall![0]).toMatchObject({
    ...{
      lessonId: 8,
      status: SheetStatus.BookedClass,
      appointmentId: 5,
      scheduleId: 7,
      scheduleBeginAt: NOW + 60,
      roomId: 6,
    },
    ...{
      roomTypeId: RoomTypeId.Live,
      lessonType: 'liveCourse',
      appId: APP_IDS.MATH,
      lessonName: '12',
      courseName: '英语',
    },
  });
});

test('for a lesson without a class, the sheet gets no time, room or class', () => {
  expect(Object.values(sheetParamsOf()).filter(Boolean)).toEqual([]);
});

test('a class that belongs to no unit is named by its course alone', () => {
  expect([undefined, null, -1].map(unit => courseAndUnit('英语', unit))).toEqual(['英语', '英语', '英语']);
});
