export type CalendarEvent = {
  title: string;
  start: Date;
  end: Date;
  /** How long before the start the phone gives notice. */
  alarmMinutes: number;
};

/** The phone's calendar, with one of the app's own among the parent's. It asks for no permission. */
export type Calendar = {
  /** The ids of the app's events in a span of time. */
  eventIds: (from: Date, to: Date) => Promise<string[]>;
  /** Answers the new event's id. */
  add: (event: CalendarEvent) => Promise<string>;
  /** An event that the parent has removed by hand stays away. */
  change: (id: string, event: CalendarEvent) => Promise<void>;
  remove: (id: string) => Promise<void>;
};
