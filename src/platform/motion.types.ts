/** Whether the owner has asked the system for less motion. */
export type PrefersStillness = () => boolean;
