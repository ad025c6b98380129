/** Now by the device's own clock, in unix ms. The parent, or the network, may set it at any time. */
export const deviceMs = () => Date.now();

/** Milliseconds that nobody sets, to measure short times. On some devices they stand still during sleep. */
export const steadyMs = () => performance.now();

/** A moment of this run of the app, to measure from. */
export type Moment = {device: number; steady: number};

export const thisMoment = (): Moment => ({device: deviceMs(), steady: steadyMs()});

/** The time since then, also when the device has slept or its clock was set back meanwhile. */
export const msSince = ({device, steady}: Moment) => Math.max(deviceMs() - device, steadyMs() - steady);

/** Two clocks that nobody touches stay this close for hours. */
const SAME_MS = 2000;

/** Whether the device's clock was set since then. A device that has slept may look the same. */
export const isClockSetSince = ({device, steady}: Moment) =>
  Math.abs(deviceMs() - device - (steadyMs() - steady)) > SAME_MS;
