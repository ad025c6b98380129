/** The battery's level from 0 to 1, and whether it charges. Fails where the system doesn't tell. */
export type ReadBattery = () => Promise<{level: number; isCharging: boolean}>;
