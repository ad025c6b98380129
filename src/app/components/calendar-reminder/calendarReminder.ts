import {APPOINTMENT_DURATION_TO_MINUTES} from '@/constants/classTiming';
import {
  STORAGE_CALENDAR_AHEAD_MINUTE,
  STORAGE_CALENDAR_EVENT,
  STORAGE_CALENDAR_EVENT_WITH_USER,
} from '@/constants/storageKeys';
import {calendar} from '@/platform/calendar';
import {device} from '@/platform/device';
import {deviceMs} from '@/utils/clock';
import {log} from '@/utils/log';
import {storage} from '@/utils/storage';
import {checkCalendarPermissionIsOpen} from '../permissions/permissions';

/** The lead time that says: no reminders. */
export const DEFAULT_VALUE_NO_PERMISSION = -1;

const USUAL_MINUTES = 30;
const SYNCED_DAYS = 14;

/** A booked class, as far as its reminder needs it. `beginAt` is in unix seconds. */
export type RemindedClass = {id: number; beginAt: number; duration?: {id: number} | null};

/** How many minutes before a class the phone reminds of it. */
export const getCalendarTime = () => storage.load(STORAGE_CALENDAR_AHEAD_MINUTE) ?? DEFAULT_VALUE_NO_PERMISSION;

// The calendar shows it among the parent's own events, so it is in the phone's language and not in the app's.
const getTitle = () => (device.locales()[0]?.language === 'zh' ? '澜朵上课提醒' : 'Tarvo Class Reminder');

function toEvent({beginAt, duration}: RemindedClass) {
  const minutes = APPOINTMENT_DURATION_TO_MINUTES[duration?.id ?? 0] ?? USUAL_MINUTES;
  const start = new Date(beginAt * 1000);
  return {
    title: getTitle(),
    start,
    end: new Date(start.getTime() + minutes * 60_000),
    alarmMinutes: getCalendarTime(),
  };
}

/** Puts a class into the phone's calendar. */
async function makeNewEvent(booked: RemindedClass, userId: number) {
  const eventId = await calendar.add(toEvent(booked));
  storage.save(STORAGE_CALENDAR_EVENT, eventId, null, String(booked.id));
  storage.save(STORAGE_CALENDAR_EVENT_WITH_USER, userId, null, eventId);
}

/**
 * Brings the reminders of a child's next two weeks in line with the booked classes. Those of the family's other
 * children stay.
 */
export async function syncCalendarReminder(classes: readonly RemindedClass[], userId: number) {
  if (getCalendarTime() === DEFAULT_VALUE_NO_PERMISSION || !(await checkCalendarPermissionIsOpen())) return;
  const now = deviceMs();
  const leftOver = new Set(await calendar.eventIds(new Date(now), new Date(now + SYNCED_DAYS * 24 * 60 * 60_000)));
  for (const booked of classes) {
    const eventId = storage.load(STORAGE_CALENDAR_EVENT, String(booked.id));
    if (eventId) leftOver.delete(eventId);
    try {
      await (eventId ? calendar.change(eventId, toEvent(booked)) : makeNewEvent(booked, userId));
    } catch (error) {
      log('update schedule calendar fail,e=', error);
    }
  }
  for (const eventId of leftOver)
    if (storage.load(STORAGE_CALENDAR_EVENT_WITH_USER, eventId) === userId) await calendar.remove(eventId);
}
