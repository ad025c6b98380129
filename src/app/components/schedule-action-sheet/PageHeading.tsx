import {APPOINTMENT_DURATIONS} from '@/constants/classTiming';
import {getCountry} from '@/constants/countries';
import {LessonType} from '@/constants/lessons';
import {RoomTypeId} from '@/constants/roomTypes';
import {APP_IDS} from '@/constants/subjects';
import {t, useText} from '@/localization/catalogue';
import {isZh} from '@/localization/language';
import {NewTabBar} from './NewTabBar';
import type {Teaching} from './teaching';

type Props = {
  appId: APP_IDS;
  lessonType?: LessonType;
  teaching: Teaching;
  roomType: RoomTypeId;
  duration?: number;
  onRoomTypeChange: (roomType: RoomTypeId) => void;
  onDurationChange: (duration: number) => void;
};

/** What kind of class is booked. Some subjects leave the parent a choice. */
export function PageHeading({
  appId,
  lessonType,
  teaching,
  roomType,
  duration,
  onRoomTypeChange,
  onDurationChange,
}: Props) {
  const text = useText();
  const title = (name: string) => <NewTabBar data={[{id: 0, name}]} />;

  if (appId === APP_IDS.PIANO) {
    const lengths = APPOINTMENT_DURATIONS.filter(({enable}) => enable);
    return (
      <NewTabBar
        data={lengths.map(({id, value}) => ({id, name: `${value}${text.appointment.minute}`}))}
        selectedId={duration}
        onChangeEvent={onDurationChange}
      />
    );
  }
  if (appId !== APP_IDS.ENGLISH) return title(text.appointment.bookButton);
  if (lessonType) return title(lessonType === LessonType.PublicCourse ? text.roomType.public : text.roomType.live);
  if (teaching.isChineseOnly) return title(text.roomType.fourStudent + text.appointment.chineseTeacher);
  const isMarked = teaching.isFourSeatChinese && isZh();
  return (
    <NewTabBar
      data={getCountry().authority.roomTypeList.map(({id, name}) => ({
        id,
        name: t(name),
        subName: isMarked && id === RoomTypeId.FourStudent ? '中教' : undefined,
      }))}
      selectedId={roomType}
      onChangeEvent={onRoomTypeChange}
    />
  );
}
