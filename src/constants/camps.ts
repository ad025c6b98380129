/** The kinds of reading camps. */
export enum CampType {
  TYPE_CAMP = 0,
  TYPE_NEW_ONE_TO_ONE = 1,
  TYPE_AI = 2,
  TYPE_PHONICS_DAILY = 4,
}

export enum CampStatus {
  /** The camp is running. */
  STATUS_CREATED = 0,
  STATUS_END = 1,
  STATUS_NOT_STARTED = 2,
}
