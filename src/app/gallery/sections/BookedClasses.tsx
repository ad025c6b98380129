import {STORAGE_CALENDAR_AHEAD_MINUTE, STORAGE_CALENDAR_FIRST_ALERT} from '@/constants/storageKeys';
import {RoomTypeId} from '@/constants/roomTypes';
import {DurationId} from '@/constants/classTiming';
import {nowSeconds} from '@/utils/dates';
import {storage} from '@/utils/storage';
import {Button} from '@/app/components/kit/button/Button';
import {makeCalendarReminder} from '@/app/components/classes/calendarReminder';
import {cancelAppointment} from '@/app/components/classes/cancelAppointment';
import {Sample} from '../Sample';

const HOUR = 3600;

const cancelIn = (seconds: number, roomType: RoomTypeId = RoomTypeId.FourStudent) =>
  cancelAppointment({id: 1, beginAt: nowSeconds() + seconds, roomTypeV2: {id: roomType}});

/** As after the first booking on this phone. */
function remindFirst() {
  storage.remove(STORAGE_CALENDAR_FIRST_ALERT);
  storage.remove(STORAGE_CALENDAR_AHEAD_MINUTE);
  makeCalendarReminder(1, nowSeconds() + 5 * HOUR, DurationId.Minutes25, 1);
}

/** What the app says when a class is cancelled, and after the first booking. */
export function BookedClasses() {
  return (
    <>
      <Sample title="Cancel a class">
        <Button title="Tomorrow" onPress={() => cancelIn(24 * HOUR)} />
        <Button title="In half an hour" onPress={() => cancelIn(HOUR / 2)} />
        <Button title="Begun" onPress={() => cancelIn(-HOUR)} />
        <Button title="One to one, today" onPress={() => cancelIn(5 * HOUR, RoomTypeId.OneToOne)} />
        <Button title="None" onPress={() => cancelAppointment()} />
      </Sample>
      <Sample title="Reminders">
        <Button title="First booking" onPress={remindFirst} />
      </Sample>
    </>
  );
}
