/** Where the child stands with a lesson. A lesson that the progress doesn't name has none. */
export enum LessonStatus {
  None = 'none',
  /** Can be booked. */
  Book = 'book',
  Booked = 'booked',
  Done = 'done',
  /** Passed over, which counts as finished. */
  Skipped = 'skipped',
  /** Finished, but better learned again. */
  Reset = 'reset',
}

/** The kind of a lesson, which decides which of the child's bookings are for it. */
export enum LessonType {
  PublicCourse = 'publicCourse',
  LiveCourse = 'liveCourse',
  TrainCampCourse = 'trainCampCourse',
  OneToOneCourse = 'oneToOneCourse',
  EnlightenCourse = 'enlightenCourse',
}

/** Who teaches in a recorded class. A foreign teacher has the number 0, so ask for a missing one, not for a false one. */
export enum CLASSROOM_RECORD_TEACHER_TYPE {
  foreign = 0,
  chinese = 1,
}
