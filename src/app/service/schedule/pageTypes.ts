/** Tests that a tab of the schedule opens tell by these names which of them wants to hear of their first finish. */
export const SCHEDULE_PAGE_APPOINTMENT = 'SCHEDULE_PAGE_APPOINTMENT';
export const SCHEDULE_PAGE_LESSON = 'SCHEDULE_PAGE_LESSON';
